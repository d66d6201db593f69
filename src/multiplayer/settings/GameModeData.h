#pragma once
#include <vector>

#include "multiplayer/settings/IGameModeData.h"
#include "net/api/game/GetCourseListRequest.h"
#include "play/world/CourseConfig.h"

// The settings of one custom game, filled in by its screens.
struct GameModeData final : IGameModeData {
  NESTED_ENUM(PlayerMode, Host, Guest)  // guests look for a game and may leave any setting open

  static constexpr const char* kChallengeString = "Challenge";  // the value of the mode that is played for credits

  std::vector<CourseOfferData> courseData;  // available courses, sorted by the level that unlocks them
  const CourseConfig::Course* selectedCourse = nullptr;
  const CourseConfig::Course* randomCourse = nullptr;  // the last one drawn
  bool randomCourseSelected = false;                   // a drawn course or, for a guest, any
  bool skipRandomCourse = false;
  GameType gameType = GameType::None;
  PlayerMode playerMode = PlayerMode::Host;
  std::optional<MpGameIdentifier> gameIdentifier;    // the game's name; absent until the settings are complete
  std::optional<MpGameIdentifier> searchIdentifier;  // the player's choices, for which a guest searches
  GameMode savedGameMode = GameMode::Practice;
  std::string savedHoleLocation, savedTeeLocation, savedGreenSpeed, savedWindSpeed;
  Tier lowestTier = Tier::Hack;  // chosen by the player; challenges need at least Tier::Amateur
  int wager = 0;

  std::string CourseId() const { return gameIdentifier.value().courseId; }
  const CourseOfferData* SelectedCourseData() const;  // null if the course isn't available
  // Selects a random unlocked course with these holes, if there is any.
  void SetRandomCourse(MpGameIdentifier::HoleGroup holes = MpGameIdentifier::HoleGroup::Any);
  bool OffersHoles(MpGameIdentifier::HoleGroup holes) const;  // the selected course, or any that can be drawn
  bool HasHoles(const CourseConfig::Course& course, MpGameIdentifier::HoleGroup holes) const;
  static std::string TeeText(const TeeNode& tee);          // the tee's value in the settings: "White (Medium)"
  std::string FindTeeText(const std::string& part) const;  // of the first tee that contains `part`; otherwise `part`

  int Wager() const override { return wager; }
  WindSpeed SavedWindSpeedId() const override;
  GreenSpeed SavedGreenSpeedId() const override;
  std::string SavedTeeLocationToTeeId() const override;
  std::string SavedHoleLocation() const override { return savedHoleLocation; }
  std::string SavedTeeLocation() const override { return savedTeeLocation; }
  std::string SavedHoleLocationToPinId() const override;
  std::string SavedGreenSpeed() const override { return savedGreenSpeed; }
  std::string SavedWindSpeed() const override { return savedWindSpeed; }
  int MaxPlayers() const override { return gameType == GameType::MatchPlay ? 2 : 4; }
  int MinPlayers() const override { return gameType == GameType::AlternateShot ? 4 : 2; }

  // These throw without a `gameIdentifier`.
  bool IsChallenge() const override { return gameIdentifier.value().challenge; }
  GameMode GetGameMode() const override { return gameIdentifier.value().gameMode.value(); }
  GameType GetGameType() const override { return gameType; }
  MpGameIdentifier::HoleGroup GetHoleGroup() const override { return gameIdentifier.value().holeGroup; }
  std::optional<std::int32_t> ShotTimeout() const override { return gameIdentifier.value().shotTimeout; }
  std::optional<std::int32_t> ShotTimeoutCount() const override { return gameIdentifier.value().shotTimeoutCount; }
  bool IsRematch() const override { return gameIdentifier.value().isRematch; }
  std::optional<bool> ActivateApparelBonus() const override { return gameIdentifier.value().activateApparelBonus; }

 private:
  std::vector<const CourseConfig::Course*> OpenCourses() const;
};
