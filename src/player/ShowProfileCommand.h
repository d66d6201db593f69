/*
 * Running the command does nothing but hand its own reference to NotBuiltFeature; Create uses
 * neither the player nor the category, and the result stays None unless a holder of the command
 * writes to it.
 */
#pragma once
#include "menu/NotBuiltFeature.h"
#include "player/Player.h"
#include "player/ShowProfileDeepLink.h"

// A player's profile: equipment, apparel, avatar, statistics.
class ShowProfileCommand final : public TypedBaseCommand<ShowProfileCommand> {
 public:
  enum class CommandResult { None, ZazUraz, CountryClub };

  static Ref<ShowProfileCommand> Create(BaseCommand* parent, const std::shared_ptr<Player>& /*player*/,
                                        ShowProfileDeepLink::Category /*category*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "profiles"); }
};
