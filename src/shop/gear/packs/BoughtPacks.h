#pragma once
#include "core/commands/BaseCommand.h"

class SponsorshipPackOpeningCommand;
struct GearPurchaseEvent;
struct Item;

// Gear packs bought in the store. The game server announces them, which may take a while. Add the component to the
// object of the purchase flow:
//   co_await packs->Await();
//   co_await packs->Open();
class BoughtPacks final : public Component {
 public:
  void Take(const GearPurchaseEvent& event, const Item* soldAs);  // replaces packs that aren't open yet
  bool AreThere() const { return bool(opening); }

  Routine Await();  // at most `gearPurchaseTimeout` seconds
  // Opens the packs and reloads the player's gear. After a timeout, tells the player where the packs will appear.
  Routine Open();

 private:
  Ref<BaseCommand> Flow() const { return Ref<BaseCommand>(gameObject->Find<BaseCommand>()); }

  Ref<SponsorshipPackOpeningCommand> opening;
};
