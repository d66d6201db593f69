/*
 * Works through a queue of packs on one shared panel: set up the box, reveal, close, hand over.
 * The two factories differ only in a flag that chooses between the panel's Init and
 * InitWithoutTier.
 */
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"

#include "core/logging/DebugUtils.h"
#include "shop/gear/packs/SponsorPackOpeningPanel.h"

Ref<SponsorshipPackOpeningCommand> SponsorshipPackOpeningCommand::Create(BaseCommand* parent,
                                                                         const std::vector<SponsorPackData>& packs) {
  const auto command = CreateAs<SponsorshipPackOpeningCommand>(parent);
  command->packs.assign(packs.begin(), packs.end());
  return command;
}
Ref<SponsorshipPackOpeningCommand> SponsorshipPackOpeningCommand::CreateWithoutShowingTier(
    BaseCommand* parent, const std::vector<SponsorPackData>& packs) {
  const auto command = Create(parent, packs);
  command->createWithoutPlayerTier = true;
  return command;
}

Routine SponsorshipPackOpeningCommand::RunInternal() {
  packOpeningPanel = Own(CreateSponsorPackOpeningPanel());
  // Cards show the player's previous card count, so each pack is handed over before the next reveal.
  for (; !packs.empty(); HandOver(1)) {
    // A copy, so the reveal does not depend on the queue while the routine is suspended.
    const SponsorPackData pack = packs.front();
    if (pack.apparelItems.empty()) {
      DebugUtils::LogError("No apparel items for sponsor pack.");
      // Still runs HandOver in the loop header, so an empty pack is handed over too and does not
      // hold up the queue.
      continue;
    }
    if (createWithoutPlayerTier) {
      packOpeningPanel->InitWithoutTier(pack);
    } else {
      packOpeningPanel->Init(pack);
    }
    co_await OpenAndReveal(packOpeningPanel->RevealItems(pack));
    co_await CloseBox();
  }
}
