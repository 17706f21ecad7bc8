/// <summary>Passes a clip's numbered events on to events of the layout.</summary>
public sealed class AnimationEventHelper : Component
{
    List<UIEvent> eventLists = [];

    public void OnEvent(int index) => eventLists.ElementAtOrDefault(index)?.Invoke();
}
