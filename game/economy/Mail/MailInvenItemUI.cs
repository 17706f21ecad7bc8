/*
 * Shows one mail in the recycled list and counts down the time left to take it. Apply fills the
 * row and starts a routine on the host, which rewrites the time until the mail is no longer valid
 * and then calls onExpire. Mails without an expiry get a fixed text and no routine.
 */
using System.Collections;

namespace Inven;

/// <summary>One mail, with the time that is left to take it.</summary>
public sealed class MailInvenItemUI : RecyclingListViewItem
{
    const int recvTID = 3110004,
        infiniteTID = 3110005;
    const int infiniteColor = 17,
        daysLeftColor = 20,
        lastDayColor = 21;
    const float waitTime = 0.5f;

    public RawImage mailIconTexture = null!;
    public Text mailNameText = null!,
        itemNameText = null!,
        mailItemCntText = null!,
        remainTimeText = null!,
        recvBtnText = null!;
    public Action<User.Mail>? onExpire,
        onRecvBtnClick;
    Routine? coRemainTimer;

    User.Mail? mail { get; set; }

    protected override void OnWake() => UIUtil.SetText(recvBtnText, recvTID);

    /// <summary>
    /// The routine runs on the host and not on this row, so the row has to stop it when it is
    /// disabled.
    /// </summary>
    protected override void OnDisabled() => coRemainTimer?.Stop();

    /// <param name="host">Runs the countdown: the list fills a row before it shows it.</param>
    public void Apply(Component host, User.Mail mail)
    {
        this.mail = mail;
        SetMailInfo(mail);
        SetTimer(host, mail);
    }

    void SetMailInfo(User.Mail mail)
    {
        UIUtil.SetText(mailNameText, mail.mailName);
        UIUtil.SetText(itemNameText, mail.item.name);
        UIUtil.SetText(mailItemCntText, $"{mail.item.count:N0}");
        mailIconTexture.texture = mail.item.texture;
        // A RawImage without a texture draws a plain white box, so it is switched off instead.
        mailIconTexture.enabled = mail.item.texture != null;
    }

    void SetTimer(Component host, User.Mail mail)
    {
        // The row may still be counting for the mail it showed before. Left running, that routine
        // would overwrite the new time and report the old mail's expiry on this row.
        coRemainTimer?.Stop();
        if (mail.isInfinite)
            ShowTime(mail, Manage.Utility.GetString(infiniteTID));
        else
            coRemainTimer = host.StartRoutine(CountDown(mail));
    }

    /// <summary>Waits at least once, so that an expiry never rebuilds the list while it is being filled.</summary>
    IEnumerator CountDown(User.Mail mail)
    {
        do
        {
            ShowTime(mail, Manage.Utility.ToExpireTimerString(mail.remainTimer));
            yield return Wait.Seconds(waitTime);
        } while (mail.isValid);
        // Reached once per countdown, up to waitTime after the mail has run out, since validity is
        // tested after each wait.
        onExpire?.Invoke(mail);
    }

    void ShowTime(User.Mail mail, string text)
    {
        UIUtil.SetText(remainTimeText, text);
        UIUtil.SetColor(remainTimeText, GetMailColorID(mail));
    }

    /// <summary>
    /// The infinite case comes first, so the remaining time does not matter for it. Otherwise days
    /// of 0 gives the last-day colour, and 1 or more the normal one.
    /// </summary>
    static int GetMailColorID(User.Mail mail) =>
        mail.isInfinite ? infiniteColor
        : mail.remainTimer.days < 1 ? lastDayColor
        : daysLeftColor;

    public void OnRecvBtnClick()
    {
        // The mail is null until Apply has run, and a click before that does nothing.
        if (mail != null)
            onRecvBtnClick?.Invoke(mail);
    }
}
