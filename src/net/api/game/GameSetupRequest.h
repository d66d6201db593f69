#pragma once
#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"
#include "core/terms/SwingDeviceType.h"
#include "net/transport/game/GameServerRequest.h"

struct GameSetupData;

// Creates a game on the server. The reply holds everything that playing it needs.
class GameSetupRequest final : public GameServerRequest<BaseDataResponse<GameSetupData>> {
 public:
  struct ShootoutPlayerBlock {
    std::string userId, block;
  };
  struct AltShotTeam {
    std::string partnerUserId, goldTeamTeeOffUserId;
  };

  std::string courseId = "KIOC", holes = "front_9";  // front_9, back_9, full_18, random_3…
  GameMode gameMode = GameMode::Ranked;
  GameType gameType = GameType::StrokePlay;
  std::int32_t maxPlayers = 1, shotTimeout = 90;  // seconds
  std::optional<std::int32_t> shotTimeoutCount;
  std::optional<std::string> tournamentId;
  std::string coinsEntryFee;
  bool coinsTieBreakEnabled = false, apparelBonusEnabled = true;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::string countryClubBattleId;  // replaces all other settings in the game's name
  std::int32_t hole = 0;
  std::string difficulty, teeId, pinId = "Easy";
  WindSpeed windSpeed = WindSpeed::Default;
  GreenSpeed greenSpeed = GreenSpeed::Standard;
  bool forcePracticeVariable = false, enableUnevenLie = false, coinGameEndClinchLogic = false;
  std::string shootoutBlocks;
  std::vector<ShootoutPlayerBlock> shootoutPlayersBlock;
  std::optional<bool> isFriend;
  std::string gameId, winnersCircleId;
  std::optional<AltShotTeam> altShotTeam;

  GameSetupRequest();
  ~GameSetupRequest() override;
  Ref<GameSetupRequest> CloneRequest() const;  // to start the same game again

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
  std::string Name() const;
};
