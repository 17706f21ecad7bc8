using Match;

/// <summary>The root of all panels of a match.</summary>
// TODO(later): the panel groups and a module UI for each play module.
public sealed class GamePlaySceneUI : UIBase
{
    sealed class EmptyModuleUI(PlayModuleType moduleType) : ModuleUI
    {
        public override PlayModuleType GetModuleType() => moduleType;

        public override bool Initialize() => true;

        public override void Destroy() { }

        public override void OnEnter(GameStateType type) { }

        public override void OnUpdate(GameStateType type) { }

        public override void OnExit(GameStateType type) { }
    }

    public ModuleUI? CreateModuleUI(PlayModuleType type) => new EmptyModuleUI(type);
}
