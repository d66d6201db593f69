#pragma once
#include "core/commands/BaseCommand.h"

class SponsorshipPackOpeningCommand;
struct GearPurchaseEvent;
struct Item;

// Packs of gear that the store has sold. The game server announces them, which may take a while. They belong to the
// flow on whose object they are:
//   co_await packs->Await();
//   co_await packs->Open();
class BoughtPacks final : public Component {
 public:
  void Take(const GearPurchaseEvent& event, const Item* soldAs);  // the last ones take the place of others
  bool AreThere() const { return bool(opening); }

  Routine Await();  // or until they are overdue
  // Opens them, and brings the player's gear up to date. Of overdue ones the player is told where they will turn up.
  Routine Open();

 private:
  Ref<BaseCommand> Flow() const { return Ref<BaseCommand>(gameObject->Find<BaseCommand>()); }

  Ref<SponsorshipPackOpeningCommand> opening;
};
