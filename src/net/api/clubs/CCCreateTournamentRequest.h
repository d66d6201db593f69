#pragma once
#include "clubs/ClubTournamentRound.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Creates a tournament for the members of a club. The creator pays the purse.
class CCCreateTournamentRequest final : public StoreRequest<> {
 public:
  GameType gameType = GameType::StrokePlay;
  bool isBracket = false;
  std::int32_t numberOfRounds = 1, entryFee = 0, purse = 0;
  std::string name, description, teeMarker, flagImage, payoutRule, trophy, prize, tierCodes;
  std::string globalDuration;  // of a bracket
  bool startAtMidnight = false, apparelBonus = false;
  std::vector<ClubTournamentRound> roundData;

  CCCreateTournamentRequest() : StoreRequest("/tournament/countryclub/create", Access::Bearer) { isRepeatable = false; }

 private:
  void AddFields(FormFields& form) const override;
  void AddRound(FormFields& form, const std::string& prefix, const ClubTournamentRound& round) const;
};
