#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/GameType.h"
#include "core/terms/Tier.h"
#include "engine/data/DateTime.h"

class XmlFields;
struct PowerUpDef;

// Mobile configuration for play: shot aids, cameras, multiplayer, coin rooms, venues.
namespace MobileConfig {
using DayOfWeek = DateTime::Day;

// How much each statistic counts when equipment is compared.
struct WeightStats {
  float distance = 1, precision = 1, forgiveness = 1, shotShaping = 1, spin = 1, meterSpeed = 1, balance = 1,
        durability = 1;
  void Fields(XmlFields& f);
};

struct EquipmentWeights {
  std::optional<WeightStats> driver, woods, irons, wedges, putting, ball;
  void Fields(XmlFields& f);
};

struct SlowMeterBoost {
  bool practiceGamesOnly = false, tournamentEnabled = false;
  std::shared_ptr<PowerUpDef> slowMeterBoostDef;  // used if the equipment definitions have none
  void Fields(XmlFields& f);
};

// Auto-tap: close to the pin, the swing meter taps by itself.
struct AutoTapVars {
  float autoTapModeMaxDistance = 0;
  bool autoTapModeAllowTournaments = false, autoTapModeAllowPracticeGames = false, autoTapShowMessage = false;
  void Fields(XmlFields& f);
};

// Thresholds for showing a putt from above, from ahead or from behind
struct CameraSelectionVars {
  float reversePuttMaxAerialDistance = 0, reversePuttMinAerialHeightDifference = 0, forwardPuttStartToPinThreshold = 0,
        forwardPuttHalfwayCoverageHoldTime = 0, forwardPuttShortDistancePassPinToCut = 0,
        forwardPuttMaxAerialDistance = 0, forwardPuttMinAerialHeightDifference = 0;
  void Fields(XmlFields& f);
};

struct GlamourCamVars {
  std::int32_t maxCams = 3;
  void Fields(XmlFields& f);
};

// Flag model and animation for a range of wind speeds
struct FlagWindAsset {
  std::string assetName, animState;
  float minSpeed = 0, maxSpeed = 0;
  void Fields(XmlFields& f);
};

struct FlagAssets {
  std::vector<FlagWindAsset> flagWindAssets;
  void Fields(XmlFields& f);
};

struct LightingDef {
  std::string courseId, hexColor;
  void Fields(XmlFields& f);
};

// Special ball colours between two dates
struct DateEvent {
  std::string id;
  DateTime startDate, endDate = DateTime::Latest();
  std::string ballHexColor, ballTrailHexColor, ballEffectHexColor;
  void Fields(XmlFields& f);
};

struct DateEventsDef {
  std::vector<DateEvent> dateEvents;
  void Fields(XmlFields& f);
};

// A region whose flag comes from the client's own pictures.
struct Flag {
  std::string region;
  void Fields(XmlFields& f);
};

struct BatchType {
  std::string type;
  std::vector<Flag> flags;
  void Fields(XmlFields& f);
};

struct VersusFlags {
  std::vector<BatchType> batchTypes;
  void Fields(XmlFields& f);
};

struct FeaturedTournamentGroup {
  std::string groupName, clientDisplayName;
  DateTime startTime, endTime;
  void Fields(XmlFields& f);
};

struct QuickPlay {
  std::string courseId;
  std::int32_t maxPlayers = 4;
  std::int32_t rematchTimeout = 120;        // seconds
  std::int32_t sameTierMatchupTimeout = 0;  // seconds until lower tiers are accepted; below 1: never
  void Fields(XmlFields& f);
};

struct InvitedPlay {
  std::int32_t inviteResponseTimeout = 120;  // seconds
  std::int32_t inviteBannerTimeout = 0;
  void Fields(XmlFields& f);
};

// One step of the search for an opponent; A is for players above the pivot, B for the others.
struct MatchingCriteria {
  bool searchAll = false;  // any opponent except a bot
  bool playBot = false;
  std::int32_t timeOut = 10;  // seconds
  std::int32_t minRangeA = -1, maxRangeA = -1, minLevelA = -1, minRangeB = -1, maxRangeB = -1, minLevelB = -1;
  void Fields(XmlFields& f);
};

struct CoinGames {
  bool advancedMatchMakingEnabled = false, showdownMatchMakingEnabled = false;
  float coinTierScorePivot = 90;
  std::vector<MatchingCriteria> matching;
  void Fields(XmlFields& f);
};

// Times are seconds.
struct Multiplayer {
  bool isEnabled = true;
  GameType gameType = GameType::StrokePlay;
  GameMode gameMode = GameMode::Practice;
  Tier minTier = Tier::Hack;
  std::int32_t shotTimeout = 30, shotTimeoutCount = 2, dialogTimeout = 20;
  float pollingPeriod = 2, shotParameterReportMinPeriod = 1, lobbyPollingPeriod = 2, resumePollingPeriod = 2,
        restartPollingPeriod = 2;
  bool nextShotPotentialDisplayEnabled = false;
  QuickPlay quickPlay;
  InvitedPlay invitedPlay;
  CoinGames coinGames;
  void Fields(XmlFields& f);
};

struct SpinnerPrize {
  NESTED_ENUM(PrizeItem, Coins, Scratchers, Spins, Unknown)
  PrizeItem prizeItem = PrizeItem::Coins;
  std::int32_t quantity = 0;
  std::string tagName;
  void Fields(XmlFields& f);
};

// A coin room.
struct PoolDetail {
  std::string serverSideName, prettyName, backgroundPicUrl;
  Tier tierMin = Tier::None, tierMax = Tier::None;
  bool enabled = false;
  std::string entryFee;  // the stake, which also identifies the room in links
  GimmeCode gimmeCode = GimmeCode::Gimme_None;
  std::int32_t minStake = 0;
  std::string sponsorPicUrl, sponsorLogoLightUrl, sponsorLogoDarkUrl, sponsorName;
  bool hideTitleLabelWithSponsor = false;
  DateTime startDate, endDate = DateTime::Latest();
  bool IsSponsorActive() const;
  void Fields(XmlFields& f);
};

struct DivisionRewards {
  std::int32_t coinsFirstPlace = 0, coinsSecondPlace = 0, coinsThirdPlace = 0, coinsRestOfTopTen = 0;
  void Fields(XmlFields& f);
};

// A division of the coin rooms.
struct ProgressSetting {
  NESTED_ENUM(LabelSetup, LeftRight, SlidingRight, RightOnly, SlidingOnly)
  std::int32_t division = 0;
  std::string divisionName = "TRIAL";
  float divisionSlider = 0, labelSlider = 0;
  std::int32_t notch = 0;
  LabelSetup labelSetup = LabelSetup::LeftRight;
  DivisionRewards divisionRewards;
  void Fields(XmlFields& f);
};

// The weekly leaderboard of the coin rooms.
struct LeaderboardSetting {
  std::int32_t playersChangingDivision = 30, maxPromotableDivision = 14, minDemotableDivision = 2;
  DayOfWeek resetDayOfWeekUTC = DayOfWeek::Monday;
  std::int32_t resetHourOfDayUTC = 6;
  void Fields(XmlFields& f);
};

struct SoftCurrency {
  std::int32_t firstTimeFTEPool = 0;  // index of the tutorial's coin room
  std::vector<SpinnerPrize> spinnerPrizes;
  std::vector<PoolDetail> poolDetails;
  std::vector<ProgressSetting> progressSettings;
  LeaderboardSetting leaderboardSetting;
  std::string PrettyNameOf(const std::string& serverSideName) const;  // returns its argument if unknown
  void Fields(XmlFields& f);
};

struct Point {
  float x = 0, y = 0, z = 0;
  void Fields(XmlFields& f);
};

struct SectionDef {
  std::string particleFX, soundFX;
  void Fields(XmlFields& f);
};

// Appearance and hit effects of a target on the venue's driving range
struct TargetEffectsDef {
  std::string targetId, displayName, targetColor;
  std::vector<SectionDef> sectionDefs;
  void Fields(XmlFields& f);
};

struct VelMoraColorDef {
  std::int32_t playerIndex = 0;
  std::string ballTrailColor, chatMessageColor, textLabelColor;
  void Fields(XmlFields& f);
};

struct BayDef {
  NESTED_ENUM(Bay, None, Bay1, Bay2, Bay3, Bay4)
  Bay bay = Bay::None;
  std::string teeId;
  bool enabled = false;
  void Fields(XmlFields& f);
};

struct VelMoraGameParameters {
  GameMode gameMode = GameMode::Practice;
  std::string courseId, holes, teeId;
  void Fields(XmlFields& f);
};

// Play from a venue's hitting bays. Times are seconds.
struct VelmoraDR {
  std::int32_t entryFee = 0;
  bool enabled = true;
  float pollingPeriod = 2;
  std::vector<TargetEffectsDef> targetEffectsDefs;
  std::vector<VelMoraColorDef> colorDefs;
  std::vector<BayDef> bayDefs;
  std::optional<VelMoraGameParameters> defaultGameParameters;
  std::optional<Point> defaultAimPosition;
  std::optional<Point> defLeftSideBallPos, defRightSideBallPos;  // ball positions for left- and right-handed players
  float trailFadeOutTime = 4, trailLength = 0.4F;
  std::string systemMessageColor = "2CABDB";
  std::int32_t roomTimeOut = -1, privateRoomTimeOut = -1, privateRoomInviteTimeOut = -1;
  bool privateRoomEnabled = true;
  void Fields(XmlFields& f);
};
}  // namespace MobileConfig
