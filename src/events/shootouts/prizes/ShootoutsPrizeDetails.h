#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

struct Item;
struct ItemWrapper;

// Shows the store's detail card for a prize, without a way to buy it. Shows an error dialog if the item can't be
// loaded.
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
