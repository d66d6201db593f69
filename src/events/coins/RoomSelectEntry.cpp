/*
 * Fills the tile of a coin room from the server's pool, the matching detail in the mobile
 * configuration and the pack limits for that pool. `Init` stores these and reads both amounts
 * first, because the methods that then draw the picture, lock, stakes, rules and pack cap work
 * from the stored fields. `IsLocked` reads the state of `lockObject`, so that object decides
 * whether the tile counts as locked. The tour methods alter a finished tile and so belong after
 * `Init`.
 */
#include "events/coins/RoomSelectEntry.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/object/Log.h"
#include "play/shot/GamePlayVars.h"
#include "play/texts/UnitHelper.h"
#include "play/world/CourseConfig.h"
#include "play/world/CourseDifficulties.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"

using StringTable::GetExpandedString, StringTable::GetString;

namespace {
std::string Shortened(std::int32_t coins) {
  return StringHelper::GetAbbreviatedNumber(float(coins), 5, coins > 999 ? 1 : 0);
}

// Only the first hole option counts. An empty list gives no count and ends at the general text, as
// does a count other than 1, 3 or 9.
std::string HoleGroupText(const RiskPool& pool) {
  const auto count = pool.HoleOptions().empty() ? std::nullopt : pool.HoleOptions().front().HoleCount();
  if (count == 1) return GetString("roomSelect.1strokeplay");
  if (count == 3) return GetString("roomSelect.3strokeplay");
  return GetString(count == 9 ? "roomSelect.9strokeplay" : "roomSelect.holeGroup");
}

// Returns the difficulty in its colour; empty for an unknown code. The courses' data, or else the code, tells which
// tees are easier.
std::string TeeText(std::string_view teeCode) {
  static constexpr std::string_view codes[] = {"Tee_1", "Tee_2", "Tee_3", "Tee_4"};
  static constexpr std::pair<const char*, const char*> difficulties[] = {{"[5fa248]", "CourseDifficultyEasy"},
                                                                         {"[ffcc33]", "CourseDifficultyModerate"},
                                                                         {"[f99400]", "CourseDifficultyHard"},
                                                                         {"[e2574f]", "CourseDifficultyVeryHard"}};
  if (teeCode == "Tee_Tier") return GetString("tier");
  const auto code = std::ranges::find(codes, teeCode);
  if (code == std::end(codes)) return "";
  // Without a count from the courses, the code's place in `codes` stands in: `Tee_3` is at 2,
  // which reads as hard. The `min` keeps larger counts inside the table, so 5 easier tees still
  // read as very hard.
  const int easierTees = CourseDifficulties::Instance().CountEasierTees(teeCode).value_or(int(code - codes));
  const auto& [color, key] = difficulties[std::min(easierTees, 3)];
  return color + GetString(key);
}

// In feet. `Gimme_Tier` ends in the default and gives 0, which `GimmeText` then replaces with the
// distance for the player's tier.
float GimmeDistanceFromCode(GimmeCode code) {
  switch (code) {
    case GimmeCode::Gimme_4ft: return 4;
    case GimmeCode::Gimme_2ft: return 2;
    case GimmeCode::Gimme_1ft: return 1;
    default: return 0;
  }
}
}  // namespace

Tier RoomSelectEntry::PlayerTier() { return PlayerLogic::CurrentPlayer()->tier; }

void RoomSelectEntry::Created() {
  infoButton->onClick.Add(this, [this](GameObject*) { TurnOver(true); });
  closeInfoButton->onClick.Add(this, [this](GameObject*) { TurnOver(false); });
  CloseOnBackKey(back, this, [this] { TurnOver(false); });
  // Sets a known start with the front showing, whichever sides the template has switched on.
  TurnOver(false);
}
void RoomSelectEntry::TurnOver(bool toBack) {
  front->SetActive(!toBack);
  back->SetActive(toBack);
}

bool RoomSelectEntry::Init(const RiskPool& pool, const Ref<RoomDotEntry>& dot) {
  riskPool = pool;
  dotEntry = dot;
  const auto& details = MobileConfigRepository::Vars().softCurrency.poolDetails;
  const auto detail = std::ranges::find(details, pool.name, &MobileConfig::PoolDetail::serverSideName);
  // Points into the configuration's own list, not to a copy, so it holds only while that list
  // stays in place. It is null if no detail bears the pool's name, and the methods below must
  // allow for that.
  poolDetail = detail == details.end() ? nullptr : &*detail;
  coinTierLimit = SponsorPackAssetConfig::Instance().CoinLimitsForPool(pool.name);

  std::int32_t winnings = 0;
  if (!ReadText(pool.entryFee, entryFee) || !ReadText(pool.winnings, winnings)) {
    // The `||` above stops at a bad fee, so the fee is read again to tell which text failed. If
    // both are bad, only the fee is logged.
    const bool isFee = !ReadText(pool.entryFee, entryFee);
    Log(LogLevel::Error, isFee ? "Failed to parse risk pool entry fee amount " + pool.entryFee
                               : "Failed to parse risk pool winnings amount " + pool.winnings);
    // The tile stays in the grid, only hidden. `RoomSelectPanel::Init` doesn't use the result of
    // this method, but asks whether the tile is active.
    dotEntry->Init(true);
    dotEntry->gameObject->SetActive(false);
    gameObject->SetActive(false);
    return false;
  }
  ShowPicture();
  ShowLock();
  ShowStakes(winnings);
  ShowRules();
  ShowPackCap();
  return true;
}

void RoomSelectEntry::ShowPicture() {
  // Without a detail, the tile shows the server's name and keeps the pictures it already has.
  std::string name = poolDetail ? poolDetail->prettyName : riskPool.name;
  if (poolDetail) {
    const bool isSponsored = poolDetail->IsSponsorActive();
    if (isSponsored && poolDetail->hideTitleLabelWithSponsor) name.clear();
    const std::string& picture = isSponsored ? poolDetail->sponsorPicUrl : poolDetail->backgroundPicUrl;
    for (const auto& texture : roomTexture) {
      if (isSponsored) texture->SetColor(colors::White);
      ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(picture), texture);
    }
    if (isSponsored) {
      ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(poolDetail->sponsorLogoDarkUrl), roomSponsorLogoTexture,
                        ImageLoader::SetActive);
    }
  }
  for (const auto& label : labelRoomName) label->SetText(name);
}

// A room above the player's tier is locked and names the tier that unlocks it. A room below is hidden.
void RoomSelectEntry::ShowLock() {
  // `None` on either side makes this false, so a limit of `None` neither locks nor hides a room.
  // The comparison relies on the tiers being declared from lowest to highest.
  const auto isHigher = [](Tier tier, Tier than) { return tier != Tier::None && than != Tier::None && tier > than; };
  const bool isHidden = poolDetail && (!poolDetail->enabled || isHigher(PlayerTier(), poolDetail->tierMax));
  const bool isLocked = poolDetail && isHigher(poolDetail->tierMin, PlayerTier());
  dotEntry->Init(isHidden || isLocked);
  dotEntry->gameObject->SetActive(!isHidden);
  gameObject->SetActive(!isHidden);
  // A hidden tile doesn't get the lock, so `IsLocked` is false for it. To know if a room can be
  // entered, check that the tile is active as well.
  lockObject->SetActive(isLocked && !isHidden);
  button->SetEnabled(!lockObject->IsActive());
  infoButton->SetEnabled(!lockObject->IsActive());
  if (isLocked) {
    labelLockTier->SetText(StringTable::GetFormattedString(
        "UnlocksAtTier", LocalizationLogic::TierItemToLocalizedString(poolDetail->tierMin)));
  }
}

void RoomSelectEntry::LockForFTE() {
  // A room that is locked by its tier keeps the text that names this tier.
  if (IsLocked()) return;
  lockObject->SetActive(true);
  button->SetEnabled(false);
  infoButton->SetEnabled(false);
  dotEntry->Init(true);
  labelLockTier->SetText(GetString("roomSelect.afterFirstGames"));
}
// Without this button the player can't turn the tile over and lose sight of its front during the
// tour.
void RoomSelectEntry::KeepFrontForFTE() { infoButton->gameObject->SetActive(false); }

void RoomSelectEntry::ShowStakes(std::int32_t winnings) {
  // A fee of -1 is a marker and not an amount, so it must not reach `Shortened`.
  const bool isAllIn = entryFee == -1;
  for (const auto& part : normalPool) part->SetActive(!isAllIn);
  for (const auto& part : allInPool) part->SetActive(isAllIn);
  labelminStake->SetText(poolDetail ? ToText(poolDetail->minStake, "N0") : "");
  labelPrize->SetText(Shortened(winnings));
  labelEntryFee->SetText(isAllIn ? GetString("allin") : Shortened(entryFee));
  labelPlayersOnline->SetText(StringTable::GetFormattedString(
      "Multiplayer.PlayersOnline", StringHelper::GetCommaDelimitedNumber(riskPool.playersOnline)));
}

void RoomSelectEntry::ShowRules() {
  labelHoleGroup->SetText(HoleGroupText(riskPool));
  const std::string tee = TeeText(riskPool.teeCode);
  // An unknown tee code gives an empty text; the label then keeps what it showed before.
  if (!tee.empty()) labelTees->SetText(GetString("roomSelect.tees") + tee);
  labelGimmeRules->SetText(GetString("roomSelect.gimmeDist") + GimmeText());

  std::vector<std::string> names;
  for (const CourseCode& code : riskPool.courseCodes) {
    const auto* course = CourseConfig::Instance().FindByCourseId(code.courseId);
    // Courses missing from the course configuration are left out of the list.
    if (course) names.push_back(course->shortName);
  }
  labelCourses->SetText(GetString("roomSelect.courses") + Join(names, ", "));
  labelTurnBased->gameObject->SetActive(riskPool.useTurnBase != 0);
}

std::string RoomSelectEntry::GimmeText() const {
  if (!poolDetail) return "";
  float feet = GimmeDistanceFromCode(poolDetail->gimmeCode);
  // The distance depends on the player here, not on the room. A tier without an entry gives 0 and
  // so shows as none.
  if (poolDetail->gimmeCode == GimmeCode::Gimme_Tier) {
    const auto* gimme = GamePlayVars::Instance().GimmeTier(PlayerTier());
    feet = gimme ? gimme->distance : 0;
  }
  if (feet <= 0) return StringHelper::CapitalizeFirstLetters(GetString("Generic.None"));
  return UnitHelper::GetRoundedDistanceAndUnitsFromFeet(feet, true);  // in putting units, as yards are too long
}

void RoomSelectEntry::ShowPackCap() {
  const std::string cap = EnumConverter::TierItemToLocalizedString(GetPoolTier());
  for (const auto& label : packCapTier)
    label->SetText((IsPlayerTierExceedingCapTier() ? "[FF8A80]" : "[5FD68F]") + cap);
  std::string disclaimer;
  // There is one label for three notes, so the first that applies wins: an all-in room with
  // turn-based play shows only the all-in note, and neither if the player's tier is above the cap.
  // A pool without a coin limit counts as `Amateur`, so players above that get the cap note.
  if (IsPlayerTierExceedingCapTier()) {
    disclaimer = StringTable::GetFormattedString("roomSelect.tierExceedsCap", cap);
  } else if (entryFee == -1) {
    disclaimer = GetExpandedString("roomSelect.allInTurfWarDisclaimer");
  } else if (riskPool.useTurnBase != 0) {
    disclaimer = GetExpandedString("roomSelect.presetHittingOrder.description");
  }
  labelDisclaimer->SetText(disclaimer);
}
