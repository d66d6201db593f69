#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

struct Item;
struct ItemWrapper;

// The store's card of something that is among the prizes. It isn't sold there. When it can't be loaded the player is
// told, and the screen stays.
class ShootoutsItemDetailCardCommand final : public ShootoutsBaseCommand {
 public:
  // For the button of a prize that was pressed
  static Ref<ShootoutsItemDetailCardCommand> Create(ShootoutsBaseCommand* screen, const GameObject* clicked);

 private:
  Routine RunShootoutsCommand() override;
  RoutineOf<Ref<BaseCommand>> CreateItemCard();
  RoutineOf<Ref<BaseCommand>> CreateBallCard();

  std::string gameItemId;
  bool isPrizeBall = false;
};
