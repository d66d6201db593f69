#pragma once
#include <deque>

#include "core/commands/BaseCommand.h"
#include "net/records/SponsorPackData.h"

class SponsorPackOpeningPanel;

// Base class of the commands that open packs. They show what the server has already granted, and add the cards to the
// local gear progress once, even if interrupted. Reload that progress only afterwards, or the cards count twice.
class PackOpeningCommand : public BaseCommand {
 protected:
  // Runs from the entry of the box until the click after the last card.
  Routine OpenAndReveal(Routine reveal);
  Routine CloseBox();
  void HandOver(std::size_t count);  // adds the cards of the first `count` packs to the gear progress
  void Destroyed() override;

  std::deque<SponsorPackData> packs;  // packs whose cards haven't been added yet
  Ref<SponsorPackOpeningPanel> packOpeningPanel;

 private:
  Routine WaitForClick();
  Routine AllowAcceleratedAnimations();
};
