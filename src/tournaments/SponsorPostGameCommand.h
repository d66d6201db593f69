/*
 * Defines the command for a sponsor's message after a round. The factory asks for a
 * PostRoundSponsor, so a caller must first check that the tournament's optional one is present.
 */
#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "tournaments/TournamentData.h"

// A word from a tournament's sponsor, after the round.
class SponsorPostGameCommand final : public TypedBaseCommand<SponsorPostGameCommand> {
 public:
  static Ref<SponsorPostGameCommand> CreateSponsorPostGameCommand(BaseCommand* parent,
                                                                  const TournamentData::PostRoundSponsor& /*sponsor*/) {
    // Passes on the parent only; the command keeps no reference to the sponsor.
    return Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("tournaments: the sponsor's message after a round"); }
};
