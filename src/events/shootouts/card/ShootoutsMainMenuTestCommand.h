#pragma once
#include "core/events/DeepLink.h"
#include "events/shootouts/flow/ShootoutsWatch.h"
#include "events/shootouts/views/IShootoutsComponent.h"

// Keeps a card of the shootout up to date: on the home screen, in the play menu, or among the coin rooms. It ends when
// the card can't be shown, which the owner then takes away.
class ShootoutsMainMenuTestCommand final : public ShootoutsBaseCommand {
 public:
  using GetDisplay = std::function<IShootoutsMainMenuDisplay*()>;  // makes the card when it is first asked for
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
