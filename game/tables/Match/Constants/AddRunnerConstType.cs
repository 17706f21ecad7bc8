/// <summary>What the runner's stats add, at the highest and the lowest stat.</summary>
public enum AddRunnerConstType
{
    ADD_BaseRunMPS_Spurt_MAX,
    ADD_BaseRunMPS_Spurt_MIN,
    ADD_BaseRunMPS_Normal_MAX,
    ADD_BaseRunMPS_Normal_MIN,
    ADD_BaseRunMPS_GiveUp_MAX, // its attribute is not used
    ADD_BaseRunMPS_GiveUp_MIN, // its attribute is not used
    ADD_BaseRun_Ratio_Adv1, // not read
    ADD_BaseRun_Ratio_Adv2, // not read
    ADD_BaseRun_Ratio_Adv3, // not read
    ADD_AdvCheckTimeGroundBall_MAX,
    ADD_AdvCheckTimeGroundBall_MIN,
    ADD_AdvCheckTimeFlyBall_MAX,
    ADD_AdvCheckTimeFlyBall_MIN,
    ADD_HalfwayDistance_MAX,
    ADD_HalfwayDistance_MIN,
    ADD_BaseRun_CurvedRatio_MAX,
    ADD_BaseRun_CurvedRatio_MIN,
    ADD_BaseRunSense_MAX, // its attribute is not used
    ADD_BaseRunSense_MIN, // its attribute is not used
    ADD_LeadOffDistance_MAX,
    ADD_LeadOffDistance_MIN,
    ADD_Steal_Judgement_Delay_MAX, // its attribute is not used
    ADD_Steal_Judgement_Delay_MIN, // its attribute is not used
    ADD_Steal_Return_Protage_MAX, // its attribute is not used
    ADD_Steal_Return_Protage_MIN, // its attribute is not used
    ADD_Steal_ReverseReturn_Delay_MAX, // its attribute is not used
    ADD_Steal_ReverseReturn_Delay_MIN, // its attribute is not used
    ADD_Steal_Return_Delay_MAX, // its attribute is not used
    ADD_Steal_Return_Delay_MIN, // its attribute is not used
    ADD_Steal_Acceleration_Length_MAX, // its attribute is not used
    ADD_Steal_Acceleration_Length_MIN, // its attribute is not used
    ADD_Steal_DelayTime_MAX,
    ADD_Steal_DelayTime_MIN,
    ADD_Hold_Out_Protage_MAX,
    ADD_Hold_Out_Protage_MIN,
    Max,
}
