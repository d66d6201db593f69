#pragma once
#include "core/events/DeepLink.h"
#include "events/shootouts/flow/ShootoutsWatch.h"
#include "events/shootouts/views/IShootoutsComponent.h"

// Keeps a shootout's card up to date, on the home screen, in the play menu, or among the coin rooms. The command ends
// if the card can't be shown; its owner then removes the card.
class ShootoutsMainMenuTestCommand final : public ShootoutsBaseCommand {
 public:
  using GetDisplay = std::function<IShootoutsMainMenuDisplay*()>;  // creates the card on the first call
  using OnDeepLink = std::function<void(const DeepLinkPtr&)>;

  static Ref<ShootoutsMainMenuTestCommand> Create(BaseCommand* parent, const ShootoutsModelPtr& model,
                                                  GetDisplay getDisplay, OnDeepLink onDeepLink = {});

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  void Cleanup() override;
  void ShowCard();
  void CheckRoundNotification() const;
  bool HasEnded() const;
  Routine FollowToNext();
  Routine Reload();
  Routine UntilResumed();
  void HandleClick(const GameObject* clicked) const;

  GetDisplay getShootoutsMainMenuDisplay;
  OnDeepLink onDeepLink;
  Ref<ShootoutsWatch> watch;
};
