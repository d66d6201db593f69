/*
 * Connects the tab toggles to one event and shows the number of friend requests. Init listens to
 * changes in the player's ties, so the number follows them without help from the screen. The
 * screen sets the active tab and feeds the countdown.
 */
#include "social/friends/FriendsHomePanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/text/DateTimeHelper.h"
#include "social/FriendsLogic.h"

PANEL(CreateFriendsHomePanel, FriendsHomePanel, "Friends/FriendsHomePanel", BaseWidth)

void FriendsHomePanel::Init() {
  for (std::size_t index = 0; index < navButtonsList.size(); ++index) {
    navButtonsList[index]->onChange.Add(this, [this, index](Toggle* tab) {
      // Changing tabs also switches the old toggle off; only the one switched on raises the event.
      if (tab->Value()) onTab.Raise(Tab(index));
    });
  }
  navButtonsList[std::size_t(Tab::ReferralBonus)]->gameObject->SetActive(
      MobileConfigRepository::Vars().settings.referFriendEnabled);
  ShowNavOptions(true);
  FriendsLogic::onTiesChanged->Add(this, &FriendsHomePanel::Refresh);
  // The event reports later changes only, so the first number is set here.
  Refresh();
}

void FriendsHomePanel::Refresh() {
  const int requests = FriendsLogic::NumPendingFriends();
  notifyParent->SetActive(requests > 0);
  notifyAmountLabel->SetText(ToText(requests));
}

void FriendsHomePanel::SetActiveButton(std::optional<Tab> tab) {
  for (std::size_t index = 0; index < navButtonsList.size(); ++index) {
    // An empty `tab` equals no index, so every toggle is switched off. Without No, setting a
    // toggle here would raise onTab again.
    navButtonsList[index]->Set(Tab(index) == tab, Toggle::Notify::No);
  }
}

void FriendsHomePanel::ShowTimer(const std::string& header) {
  timerHeaderLabel->SetText(header);
  timerObject->SetActive(true);
}

void FriendsHomePanel::SetTimeLeft(TimeSpan left) { timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(left)); }
