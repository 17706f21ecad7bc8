public sealed class JudgeStateMachineBase : StateBehaviour { }
