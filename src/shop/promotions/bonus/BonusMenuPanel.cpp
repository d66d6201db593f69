/*
 * Shows the column of section buttons and holds the view of the active section. Sections create
 * their view through CreateEntry, which puts it under entryLocator and notes the section in
 * activeEntry; SetHeaderLabels reads that, so it must be called after the view is created. Locking
 * is a count: each Busy object raises busyViews while it lives, and the column, the tabs and the
 * header stay locked until it is back at zero. Clicks leave through one listener, and
 * FindSectionOf maps them back to sections.
 */
#include "shop/promotions/bonus/BonusMenuPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "data/images/DynamicButton.h"
#include "engine/object/Guard.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/Template.h"
#include "menu/header/HeaderCommand.h"
#include "progression/achievements/ViewAchievementsPanel.h"
#include "progression/goals/ViewGoalsPanel.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuDetails.h"
#include "shop/promotions/bonus/daily/ViewDailyBonusPanel.h"
#include "shop/promotions/bonus/games/ScratcherEntry.h"
#include "shop/promotions/bonus/games/SpinnerEntry.h"
#include "social/inbox/InboxEntry.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/EnterCodePanel.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateInboxBonusPanel, BonusMenuPanel, "InboxAndBonus/BonusMenuPanel", BaseWidth)

static constexpr int tweenInPanel = 10, tweenOutPanel = -10, tweenInEntry = 20, tweenOutEntry = -20;

BonusMenuPanel::BonusMenuPanel()
    : dailyRewardsButton(this, "dailyRewardsButton"),
      dailyXPButton(this, "dailyXPButton"),
      helpToggle(this, "helpToggle"),
      fteDailyBonus(this, "fteDailyBonus"),
      sectionButtons(this, "sectionButtons"),
      entryLocator(this, "entryLocator"),
      playTween(this, "playTween"),
      detailText(this, "detailText") {}

void BonusMenuPanel::Init(Section startSection) {
  entryLocator->includeChildren = playTween->includeChildren = false;  // The views have tween groups of their own.
  // The button keeps its place in the list when hidden, so the indexes of the others do not shift.
  ButtonOf(Section::RedeemCode).gameObject->SetActive(MobileConfigRepository::Vars().enablePromoCodesFeature);
  ShowAchievementsButton();
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) { SetBlips(); });
  // The blips depend on the player and on the bonus status, which arrive separately, so either one
  // refreshes them.
  BonusLogic::onStatusLoaded->Add(this, &BonusMenuPanel::SetBlips);
  // Sets the first state; the handlers above only react to later updates.
  SetBlips();
  MarkSection(startSection);
  // Stays hidden until a section with details calls SetHeaderLabels.
  detailText->Hide();
}

void BonusMenuPanel::Destroyed() {
  // The header can outlive the panel. A Busy object that ends after the panel no longer unlocks
  // anything, so a lock still held is released here.
  if (HeaderCommand* header = HeaderCommand::Instance(); header && busyViews > 0) header->EnableButtons(true, false);
}

// ---- Section column
DynamicButton& BonusMenuPanel::ButtonOf(Section section) const { return *sectionButtons.at(std::size_t(section)); }

// The button's index is the section: the button at index 4 gives Spinner. Help and the tabs are
// not in the list and give nullopt.
std::optional<BonusMenuPanel::Section> BonusMenuPanel::FindSectionOf(const GameObject* clicked) const {
  for (std::size_t i = 0; i < sectionButtons.size(); ++i) {
    if (sectionButtons[i]->gameObject == clicked) return Section(i);
  }
  return std::nullopt;
}

void BonusMenuPanel::MarkSection(Section section) { ButtonOf(section).GetToggle()->Set(true); }

void BonusMenuPanel::ShowAchievementsButton() {
  ButtonOf(Section::Achievements).gameObject->SetActive(FTELogic::ShowAchievements());
}

void BonusMenuPanel::SetBlips() {
  using namespace BonusLogic;
  ButtonOf(Section::Inbox).SetBlipCount(InboxCount());
  ButtonOf(Section::Goals).blipSection->SetActive(*isGoalsReadyToClaim);
  ButtonOf(Section::Achievements).blipSection->SetActive(*isAchievementsReadyToClaim);
  // Lit if either tab has something to show; the tabs below have their own blips, which tell the
  // player which one it is.
  ButtonOf(Section::DailyBonus).blipSection->SetActive(DisplayDailyXPBonusBlip() || DisplayDailyRewardsBlip());
  ButtonOf(Section::Spinner).SetBlipCount(SpinCount());
  ButtonOf(Section::Scratcher).SetBlipCount(ScratchCount());
  dailyRewardsButton->blipSection->SetActive(DisplayDailyRewardsBlip());
  dailyXPButton->blipSection->SetActive(DisplayDailyXPBonusBlip());
}

void BonusMenuPanel::ChangeBusyViews(int by) {
  // Counted, because locks can overlap: with two Busy objects, the end of the first leaves 1 and
  // everything stays locked.
  busyViews += by;
  for (const auto& button : sectionButtons) button->LockButton(busyViews > 0);
  dailyRewardsButton->LockButton(busyViews > 0);
  dailyXPButton->LockButton(busyViews > 0);
  // The header is not always there, for instance while the menu is being torn down.
  if (HeaderCommand* header = HeaderCommand::Instance()) header->EnableButtons(busyViews == 0, false);
}
// The body uses the parameter, so the panel must exist when a lock is taken; the member is weak
// and does not keep it alive.
BonusMenuPanel::Busy::Busy(BonusMenuPanel* menu) : menu(menu) { menu->ChangeBusyViews(1); }
BonusMenuPanel::Busy::~Busy() {
  // A section can still hold its lock when the panel is gone; there is no count left to lower
  // then.
  if (IsThere(menu)) RunGuarded(menu, [this] { menu->ChangeBusyViews(-1); });
}

// Column, help and tabs share one queue, so the menu handles their clicks in the order they were
// made.
Ref<ClickListener> BonusMenuPanel::CreateClickListener() const {
  const auto listener = New<ClickListener>();
  for (const auto& button : sectionButtons) listener->Attach(button->gameObject);
  for (GameObject* other : {helpToggle->gameObject, dailyRewardsButton->gameObject, dailyXPButton->gameObject}) {
    listener->Attach(other);
  }
  return listener;
}

// ---- The views
template <class View>
Ref<View> BonusMenuPanel::CreateEntry(Section section, const std::string& name) {
  // Not reset when the view goes away, so it names the view created last until another one
  // replaces it.
  activeEntry = section;
  return Instantiate<View>("InboxAndBonus/" + name, entryLocator->gameObject);
}
Ref<InboxEntry> BonusMenuPanel::CreateInboxEntry() { return CreateEntry<InboxEntry>(Section::Inbox, "InboxEntry"); }
Ref<ViewGoalsPanel> BonusMenuPanel::CreateGoalsEntry() {
  return CreateEntry<ViewGoalsPanel>(Section::Goals, "ViewGoalsPanel");
}
Ref<ViewAchievementsPanel> BonusMenuPanel::CreateAchievementsEntry() {
  return CreateEntry<ViewAchievementsPanel>(Section::Achievements, "ViewAchievementsPanel");
}
Ref<ViewDailyBonusPanel> BonusMenuPanel::CreateDailyBonusEntry() {
  return CreateEntry<ViewDailyBonusPanel>(Section::DailyBonus, "ViewDailyBonusPanel");
}
Ref<SpinnerEntry> BonusMenuPanel::CreateSpinnerEntry() {
  return CreateEntry<SpinnerEntry>(Section::Spinner, "SpinnerEntry");
}
Ref<ScratcherEntry> BonusMenuPanel::CreateScratcherEntry() {
  return CreateEntry<ScratcherEntry>(Section::Scratcher, "ScratcherEntry");
}
Ref<EnterCodePanel> BonusMenuPanel::CreateEnterCodeEntry() {
  return CreateEntry<EnterCodePanel>(Section::RedeemCode, "EnterCodePanel");
}

void BonusMenuPanel::SetHeaderLabels() {
  // Before the first view there is nothing to describe.
  if (!activeEntry) return;
  switch (*activeEntry) {
    case Section::Inbox: return detailText->ShowInbox();
    case Section::Spinner: return detailText->ShowSpins();
    case Section::Scratcher: return detailText->ShowScratchers();
    // Also switches help off, so the toggle does not stay on from an earlier visit.
    case Section::DailyBonus: detailText->ShowDailyBonus(); return helpToggle->Set(false);
    // Goals, achievements and code entry have no counts, so the bar gives its room to their views.
    default: return detailText->Hide();
  }
}

// ---- Fades
static Routine PlayFromStart(Ref<PlayTween> tween, int group) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(tween, group, PlayTween::Direction::Forward, true);
}
Routine BonusMenuPanel::FadeIn() { return PlayFromStart(playTween, tweenInPanel); }
Routine BonusMenuPanel::FadeOut() { return PlayFromStart(playTween, tweenOutPanel); }
// Plays on entryLocator alone, so a switch of sections does not run the tweens of the whole panel.
Routine BonusMenuPanel::FadeInEntry() { return PlayFromStart(entryLocator, tweenInEntry); }
Routine BonusMenuPanel::FadeOutEntry() { return PlayFromStart(entryLocator, tweenOutEntry); }
void BonusMenuPanel::FadeInDayBonus() { detailText->FadeInDailyXP(); }
void BonusMenuPanel::FadeOutDayBonus() { detailText->FadeOutDailyXP(); }
