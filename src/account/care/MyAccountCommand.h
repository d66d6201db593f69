#pragma once
#include "core/commands/TypedBaseCommand.h"

class MyAccountPanel;
struct NavHandle;

// The account on a screen of its own. The caller handles what the player selects.
// Nothing in the game uses it yet.
class MyAccountCommand final : public TypedBaseCommand<MyAccountCommand> {
 public:
  enum class SelectionType {
    Closed,
    GameCenter,
    GoogleAchievements,
    GoogleLeaderboard,
    Tutorial,
    Logout,
    Feedback,
    TermsAndPrivacy,
  };
  Event<void(SelectionType)> onSelection;

 private:
  Routine RunInternal() override;
  void OnExit() override;
  Routine OpenStore(std::string button);

  Ref<MyAccountPanel> myAccountPanel;
  std::shared_ptr<NavHandle> navHandle;
};
