/*
 * Fills the bar of counts and countdowns above a section's view. The public Show methods pass
 * through Show, which reveals one child container and hides its siblings, and take their values
 * from BonusLogic and PlayerLogic. The daily XP message has fades of its own and a timer that
 * starts itself again for the next day.
 */
#include "shop/promotions/bonus/BonusMenuDetails.h"

#include <cmath>

#include "core/strings/ZuzuStrings.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

static constexpr int showHeaderTweenGroup = 30, tweenInDayBonus = 40, tweenOutDayBonus = -40;

static std::string YouHave() {
  return StringTable::GetFormattedString("Generic.Labelled", StringTable::GetString("Generic.YouHave"), "");
}
static std::string Counted(const std::string& key, int count) {
  // The count first selects the singular or plural key, then fills the text, so the string table
  // needs both forms.
  return StringTable::GetFormattedString(ZuzuStrings::AppendSingularOrPlural(key, count), std::to_string(count));
}

void BonusMenuDetails::Created() {
  // BeginDay starts this timer again through ShowDay, so a menu left open goes on from day to day.
  dailyBonusTimerLabel->onTimerComplete.Add(this, [this] { dayChange = StartRoutine(BeginDay()); });
}

void BonusMenuDetails::Hide() { gameObject->SetActive(false); }

void BonusMenuDetails::Show(GameObject* container) {
  if (container->IsActiveInTree()) return;  // already shown; only its values change
  gameObject->SetActive(true);
  for (const auto& other : gameObject->Children()) other->SetActive(other == container);
  // In the inbox, the bar is only as wide as the message list, beside which the open message has the full height.
  constexpr Length asMessages{Length::Kind::Fixed, 342}, asView{Length::Kind::Fill};
  auto* bar = gameObject->Find<Widget>();
  bar->MakePlacing().width = container == inboxTextContainer ? asMessages : asView;
  bar->MarkLayout();
  PlayTweenHelper::PlayTweenGroup(headerTween, showHeaderTweenGroup, true);
}

void BonusMenuDetails::ShowInbox() {
  Show(inboxTextContainer);
  inboxYouHave->SetText(YouHave());
  inboxTotalLabel->SetText(Counted("BonusMenu.InboxTotal", BonusLogic::InboxCount()));
}

void BonusMenuDetails::ShowSpins() {
  ShowCount(BonusLogic::SpinCount(), "BonusMenu.Spinners", "BonusMenu.NextSpinIn",
            PlayerLogic::CurrentPlayer()->newSpinnerDate);
}
void BonusMenuDetails::ShowScratchers() {
  ShowCount(BonusLogic::ScratchCount(), "BonusMenu.Scratchers", "BonusMenu.NextScratchIn",
            PlayerLogic::CurrentPlayer()->newScratcherDate);
}
void BonusMenuDetails::ShowCount(int count, const std::string& countKey, const std::string& nextInKey,
                                 const DateTime& nextUtc) {
  // Spins and scratchers share this container and its labels, so each call sets all the texts
  // anew.
  Show(spinScratcherTextContainer);
  spinScratcherYouHave->SetText(YouHave());
  spinScratcherTotalLabel->SetText(Counted(countKey, count));
  spinScratchNextInLabel->SetText(StringTable::GetString(nextInKey));
  // Rounded to whole seconds: a date 0.4 s ahead gives 0 and counts as reached, one 0.6 s ahead
  // gives 1 and still shows the timer.
  const bool isAhead = std::nearbyint((nextUtc - DateTime::UtcNow()).TotalSeconds()) > 0;
  spinScratcherTimerContainer->SetActive(isAhead);
  if (isAhead) spinScratcherTimerLabel->InitAndStartTimer(nextUtc);
}

void BonusMenuDetails::ShowDailyBonus() {
  if (BonusLogic::DailyRewardsAvailable()) return Show(dailyBonusTextContainer);
  // Show returns early if the container is already visible, but FadeInDailyXP still renews the
  // message and the timer.
  Show(dailyXPBonusTextContainer->gameObject);
  FadeInDailyXP();
}

static const char* DailyXPMessageKey() {
  // This mode is tested first, so it wins even if no consecutive day has been played.
  if (BonusLogic::GetDailyXPBonusDisplayMode() == DailyXPBonusDisplayMode::Tomorrow) {
    return "ConsecutiveDayBonusPanel.playroundtomorrow";
  }
  return BonusLogic::ConsecutiveDaysPlayed() == 0 ? "ConsecutiveDayBonusPanel.firstdaymessage"
                                                  : "ConsecutiveDayBonusPanel.playround";
}
void BonusMenuDetails::ShowDay() {
  dailyBonusInfoLabel->SetText(StringTable::GetString(DailyXPMessageKey()));
  dailyBonusTimerLabel->InitAndStartTimer(BonusLogic::EndOfToday());
}
Routine BonusMenuDetails::BeginDay() {
  // Without the wait, ShowDay would run before midnight and start the timer for the same moment
  // again.
  co_await Seconds(1);  // `EndOfToday` is one second before midnight
  ShowDay();
}
void BonusMenuDetails::FadeInDailyXP() {
  // A fade-out still running would deactivate the container at its end, just after it was shown
  // again.
  if (dailyXPFade) dailyXPFade->Stop();
  ShowDay();
  // An earlier fade-out leaves the container inactive.
  dailyXPBonusTextContainer->gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(dailyXPBonusTextContainer, tweenInDayBonus, true);
}
// The routine is kept so that FadeInDailyXP can stop it.
void BonusMenuDetails::FadeOutDailyXP() { dailyXPFade = StartRoutine(HideDailyXPAfterFade()); }
Routine BonusMenuDetails::HideDailyXPAfterFade() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(dailyXPBonusTextContainer, tweenOutDayBonus,
                                                      PlayTween::Direction::Forward, true);
  // Deactivated only after the tween has finished, or the message would vanish without a fade.
  dailyXPBonusTextContainer->gameObject->SetActive(false);
}
