#pragma once
#include <deque>

#include "core/commands/BaseCommand.h"
#include "net/records/SponsorPackData.h"

class SponsorPackOpeningPanel;

// What both ways to open packs share. They only show what the server has granted, and add the cards to the player's
// gear progress, once, however they end. So whoever loads that progress anew does so afterwards, never before.
class PackOpeningCommand : public BaseCommand {
 protected:
  // From the entrance of the box that the panel was given, to the click after its last card.
  Routine OpenAndReveal(Routine reveal);
  Routine CloseBox();
  void HandOver(std::size_t count);  // the first of `packs`
  void Destroyed() override;

  std::deque<SponsorPackData> packs;  // whose cards the player hasn't got yet
  Ref<SponsorPackOpeningPanel> packOpeningPanel;

 private:
  Routine WaitForClick();
  Routine AllowAcceleratedAnimations();
};
