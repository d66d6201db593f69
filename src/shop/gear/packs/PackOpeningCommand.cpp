/*
 * Runs an opening from the entry of the box to its closing. A derived command sets the panel and
 * the packs, awaits OpenAndReveal and CloseBox, and then calls HandOver. Since HandOver takes the
 * packs off the list, Destroyed adds only what is left.
 */
#include "shop/gear/packs/PackOpeningCommand.h"

#include "shop/gear/GearLogic.h"
#include "shop/gear/packs/SponsorPackOpeningPanel.h"
#include "ui/ClickListener.h"

Routine PackOpeningCommand::OpenAndReveal(Routine reveal) {
  co_await packOpeningPanel->AnimateIn(Ref<BaseCommand>(this));
  packOpeningPanel->ShowButton();
  co_await WaitForClick();
  packOpeningPanel->HideButton();
  co_await packOpeningPanel->OpenPack();

  packOpeningPanel->ShowSkip();
  const auto allowSkipRoutine = StartRoutine(AllowAcceleratedAnimations());
  co_await std::move(reveal);
  // Stopped before the next wait, or the click that is meant to continue would also count as a
  // skip.
  allowSkipRoutine->Stop();
  co_await WaitForClick();
}

Routine PackOpeningCommand::CloseBox() {
  packOpeningPanel->ClearEntries();
  packOpeningPanel->HideButton();
  co_await packOpeningPanel->ClosePack();
}

Routine PackOpeningCommand::WaitForClick() {
  const auto clicks = packOpeningPanel->CreateClicklistener();
  co_await clicks->NextOrBack();
  clicks->DetachAll();
}

// During the reveal, only the skip section can be clicked.
Routine PackOpeningCommand::AllowAcceleratedAnimations() {
  co_await WaitForClick();
  packOpeningPanel->AccelerateAnimations();
}

void PackOpeningCommand::HandOver(std::size_t count) {
  const auto end = packs.begin() + std::ptrdiff_t(count);
  // `count` must not exceed the size of `packs`. The packs leave the list before their cards are
  // added, so they can't be handed over twice.
  const std::vector<SponsorPackData> opened(packs.begin(), end);
  packs.erase(packs.begin(), end);
  GearLogic::HandleSponsorPackItems(opened);
}

// If the reveal is interrupted, the player still gets the cards.
void PackOpeningCommand::Destroyed() {
  if (packOpeningPanel && !packs.empty()) HandOver(packs.size());
}
