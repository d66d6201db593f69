#pragma once
#include "shop/gear/packs/PackOpeningCommand.h"

// Opens packs of gear one after the other, each in a box of its own.
class SponsorshipPackOpeningCommand final : public PackOpeningCommand {
 public:
  static Ref<SponsorshipPackOpeningCommand> Create(BaseCommand* parent, const std::vector<SponsorPackData>& packs);
  static Ref<SponsorshipPackOpeningCommand> CreateWithoutShowingTier(BaseCommand* parent,
                                                                     const std::vector<SponsorPackData>& packs);

 private:
  Routine RunInternal() override;

  bool createWithoutPlayerTier = false;
};
