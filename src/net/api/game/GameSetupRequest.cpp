#include "net/api/game/GameSetupRequest.h"

#include <set>

#include "engine/data/Format.h"
#include "net/records/GameSetupData.h"
#include "net/transport/game/RequestParameters.h"

GameSetupRequest::GameSetupRequest() : GameServerRequest("GameSetup") {}
GameSetupRequest::~GameSetupRequest() = default;

std::string GameSetupRequest::Name() const {
  if (!countryClubBattleId.empty()) return "CountryClubBattleId=" + countryClubBattleId;
  std::string name = Format("Type={0};CourseId={1};NumOfHoles={2};Mode={3};MP={4};",
                            {int(gameType), courseId, holes, int(gameMode), maxPlayers});
  if (tournamentId) name += "TournamentId=" + *tournamentId + ";";
  if (!coinsEntryFee.empty()) name += "CV2=" + coinsEntryFee + ";";
  name += Format("SwingDeviceType={0};ShotTimeout={1};", {int(swingDeviceType), shotTimeout});
  if (shotTimeoutCount) name += Format("STC={0};", {*shotTimeoutCount});
  if (!apparelBonusEnabled) name += "AB=0;";
  if (!difficulty.empty()) name += "Green=" + difficulty + ";";
  name += Format("Hole={0}", {hole});  // the optional parts below begin with a separator
  if (shootoutBlocks.find_first_not_of('0') != std::string::npos) name += ";ShootoutPlayers=" + shootoutBlocks;
  if (!winnersCircleId.empty()) name += ";WinnersCircleId=" + winnersCircleId;
  return name;
}

void GameSetupRequest::AddRequestParameters(RequestParameters& parameters) const {
  if (swingDeviceType != SwingDeviceType::None) parameters.Add("SwingDeviceSessionId", swingDeviceSessionId);
  if (coinGameEndClinchLogic) parameters.Add("CoinGameEndClinchLogic", true);
  parameters.Add("Name", Name());
  const bool isAlone = maxPlayers == 1 || forcePracticeVariable;
  if (countryClubBattleId.empty() && gameMode == GameMode::Practice && isAlone) {
    parameters.Add("CourseSetup_String_Tee", teeId);
    parameters.Add("CourseSetup_String_PinConfig", pinId);
    parameters.Add("CourseSetup_String_GreenSpeed", greenSpeed);
    parameters.Add("CourseSetup_String_WindSpeed", windSpeed);
    parameters.Add("CourseSetup_String_UseRealisticTerrain", enableUnevenLie);
  }
  std::set<std::string> written;
  for (const auto& player : shootoutPlayersBlock) {
    if (written.insert(player.userId).second)
      parameters.Add("ShootoutPlayersBlock_String_" + player.userId, player.block);
  }
  parameters.AddIfSet("IsFriend", isFriend);
  parameters.AddIfSet("GameId", gameId);
  if (altShotTeam) {
    parameters.Add("PartnerUserId", altShotTeam->partnerUserId);
    parameters.Add("GoldTeamTeeOffUserId", altShotTeam->goldTeamTeeOffUserId);
  }
}

Ref<GameSetupRequest> GameSetupRequest::CloneRequest() const {
  const auto clone = New<GameSetupRequest>();
  clone->courseId = courseId;
  clone->gameMode = gameMode;
  clone->gameType = gameType;
  clone->holes = holes;
  clone->maxPlayers = maxPlayers;
  clone->shotTimeout = shotTimeout;
  clone->shotTimeoutCount = shotTimeoutCount;
  clone->tournamentId = tournamentId;
  clone->coinsEntryFee = coinsEntryFee;
  clone->coinsTieBreakEnabled = coinsTieBreakEnabled;
  clone->teeId = teeId;
  clone->pinId = pinId;
  clone->windSpeed = windSpeed;
  clone->greenSpeed = greenSpeed;
  clone->enableUnevenLie = enableUnevenLie;
  clone->swingDeviceType = swingDeviceType;
  clone->countryClubBattleId = countryClubBattleId;
  clone->hole = hole;
  clone->difficulty = difficulty;
  clone->coinGameEndClinchLogic = coinGameEndClinchLogic;
  clone->isFriend = isFriend;
  clone->gameId = gameId;
  clone->altShotTeam = altShotTeam;
  return clone;
}
