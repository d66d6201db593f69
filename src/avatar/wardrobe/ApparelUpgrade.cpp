/*
 * Decides whether a click on an apparel tile may buy an upgrade, and runs that upgrade. Try checks
 * the offer first, then the coins, and only then calls UpgradeGearCommand, so each early exit has
 * its own Outcome.
 */
#include "avatar/wardrobe/ApparelUpgrade.h"

#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "shop/gear/UpgradeGearCommand.h"
#include "state/player/PlayerLogic.h"

// A hidden button is ignored, so that a quick second click doesn't buy another level.
bool ApparelUpgrade::IsOffered(const GameObject* clicked) {
  const auto* selector = clicked && clicked->IsActiveInTree() ? clicked->Find<ApparelSelector>() : nullptr;
  return selector && selector->SelectorAction() == ApparelSelector::Action::Upgrade && selector->entry &&
         selector->entry->ShowUpgrade();
}

RoutineOf<ApparelUpgrade::Outcome> ApparelUpgrade::Try(Ref<BaseCommand> parent, Ref<GameObject> clicked) {
  if (!IsOffered(clicked)) co_return Outcome::NotOffered;
  // Copied before the wait, so the upgrade keeps the item as it was when clicked, whatever happens
  // to the tile.
  const ApparelItem item = clicked->Find<ApparelSelector>()->entry->item;
  if (!PlayerLogic::HasEnoughCoins(item.upgradeCost->coinCost)) co_return Outcome::TooFewCoins;
  const auto upgrade = co_await Call(UpgradeGearCommand::Create(parent, item));
  co_return upgrade->result == UpgradeGearCommand::CommandResult::Success ? Outcome::Upgraded : Outcome::Failed;
}
