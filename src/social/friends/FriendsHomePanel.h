#pragma once
#include "engine/data/TimeSpan.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

// The tabs above every page of the friends screen, and the countdown of a game that waits behind it.
class FriendsHomePanel final : public BasePanel {
 public:
  enum class Tab { MyFriends, FindFriends, FriendRequests, ReferralBonus, BlockedPlayers };

  void Init();
  void ShowNavOptions(bool isVisible) { topRightNavParent->SetActive(isVisible); }
  void SetActiveButton(std::optional<Tab> tab);  // doesn't raise onTab
  void ShowTimer(const std::string& header);
  void SetTimeLeft(TimeSpan left);

  Event<void(Tab)> onTab;

 private:
  void Refresh();  // the number of requests

  Part<GameObject> topRightNavParent{this, "topRightNavParent"};
  PartList<Toggle> navButtonsList{this, "navButtonsList"};  // in the order of `Tab`
  Part<GameObject> notifyParent{this, "notifyParent"};
  Part<Label> notifyAmountLabel{this, "notifyAmountLabel"};
  Part<GameObject> timerObject{this, "timerObject"};
  Part<Label> timerHeaderLabel{this, "timerHeaderLabel"};
  Part<Label> timerLabel{this, "timerLabel"};
};

Ref<FriendsHomePanel> CreateFriendsHomePanel();
