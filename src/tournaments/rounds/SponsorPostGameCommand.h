#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "tournaments/TournamentData.h"

// Shows the message of a tournament's sponsor after the round.
class SponsorPostGameCommand final : public TypedBaseCommand<SponsorPostGameCommand> {
 public:
  static Ref<SponsorPostGameCommand> CreateSponsorPostGameCommand(BaseCommand* parent,
                                                                  const TournamentData::PostRoundSponsor& sponsor);

 private:
  Routine RunInternal() override;
  void OpenPage() const;

  TournamentData::PostRoundSponsor postRoundSponsorData;
};
