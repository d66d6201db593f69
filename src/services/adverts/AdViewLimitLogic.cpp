/*
 * Decides whether an advert may appear now, from a configured limit and the history saved under
 * that limit's id. After ShouldShowAd the caller reports the outcome: MarkAdShown saves the time
 * and sets how many occasions to skip, and MarkAdSkipped counts that number down. No history is
 * held in memory between calls, so each function loads it and, after a change, saves it again.
 */
#include "services/adverts/AdViewLimitLogic.h"

#include <algorithm>

#include "core/app/ApplicationLogic.h"
#include "core/app/Globals.h"
#include "core/commands/CommandHook.h"
#include "core/config/MobileConfigAdverts.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "services/adverts/AdLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace AdViewLimitLogic {
using MobileConfig::AdViewLimit;

namespace {
struct AdViewLimitData {
  std::vector<DateTime> views;  // UTC, the oldest first
  std::int32_t skips = 0;       // occasions to skip before the next advert

  // Trims before adding, so a maximum of 3 leaves up to 4 views. The oldest go first, as they are
  // the first to fall out of the period.
  void AddView(DateTime time, std::int32_t maximum) {
    while (std::ssize(views) > std::max(maximum, 0)) views.erase(views.begin());
    views.push_back(time);
  }
  // The range includes begin but not end.
  std::ptrdiff_t GetNumViewsInRange(DateTime begin, DateTime end) const {
    return std::ranges::count_if(views, [&](const DateTime& view) { return begin <= view && view < end; });
  }
};
}  // namespace

static AdViewLimitData LoadData(const AdViewLimit& limit) {
  const std::string viewsKey = PlayerPrefsKey::GetAdViewLimitDataViews(limit.id);
  const std::string skipsKey = PlayerPrefsKey::GetAdViewLimitDataSkips(limit.id);
  // If either key is missing, the device has no usable history and starts with installSkip, so
  // that the first occasions pass without an advert.
  if (!Settings::Has(viewsKey) || !Settings::Has(skipsKey)) return {{}, limit.installSkip};
  return {PlayerPrefsHelper::GetDateTimeArray(viewsKey), Settings::Int(skipsKey)};
}
static void SaveData(const AdViewLimit& limit, const AdViewLimitData& data) {
  PlayerPrefsHelper::SetDateTimeArray(PlayerPrefsKey::GetAdViewLimitDataViews(limit.id), data.views);
  Settings::SetInt(PlayerPrefsKey::GetAdViewLimitDataSkips(limit.id), data.skips);
}

// Callers must check for null, which means that the configuration has no such limit. The result
// belongs to the configuration, so use it only within the call.
static const AdViewLimit* FindLimitConfig(const std::string& limitId) {
  return FindFirst(AdLogic::AdConfig().adViewLimits, &AdViewLimit::id, limitId);
}
// The marking functions check this too, so a spared member's views and skips stay as they are.
static bool IsSparedAsMember(const AdViewLimit& limit) {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && player->isVipClubMember && !limit.showToNationsMember;
}

// Returns false so that a check can log its reason and refuse in one statement.
static bool Refuse(const std::string& reason, const std::string& limitId) {
  DebugUtils::Log("Skipping ad: " + reason + ": " + limitId, DebugUtils::ADS);
  return false;
}

bool ShouldShowAd(const std::string& limitId) {
  const AdViewLimit* limit = FindLimitConfig(limitId);
  if (!limit) return Refuse("ad view limit config not found", limitId);
  if (!limit->enabled || SwingDeviceManager::IsDeviceMode()) return false;
  if (IsSparedAsMember(*limit)) return Refuse("ad is not for nations members", limitId);

  const AdViewLimitData data = LoadData(*limit);
  const DateTime now = DateTime::UtcNow();
  const auto installed = ApplicationLogic::GetInstallTime();
  // If the install time is unknown, this check is passed over.
  if (installed && now < *installed + limit->installPeriod) return Refuse("still in install period", limitId);
  if (data.skips > 0) return Refuse(Format("{0} skips remaining", {data.skips}), limitId);
  // A count below 1 means no limit per period. With a count of 3, a period of one hour and views
  // at 10:05, 10:20 and 10:50, an advert at 11:00 is refused. At 11:06 the first view is out of
  // range, two remain, and this check passes.
  if (limit->count >= 1 && data.GetNumViewsInRange(now - limit->period, now) >= limit->count) {
    return Refuse("player has exceeded videos per period", limitId);
  }
  if (const auto& game = SessionLogic::ActiveGameSession(); game && game->IsWinnersCircle()) return false;
  DebugUtils::Log("Allowing ad view:" + limitId, DebugUtils::ADS);
  return true;
}

void MarkAdShown(const std::string& limitId) {
  const AdViewLimit* limit = FindLimitConfig(limitId);
  if (!limit || IsSparedAsMember(*limit)) return;
  AdViewLimitData data = LoadData(*limit);
  data.AddView(DateTime::UtcNow(), limit->count);
  // Each view starts the skips afresh. With a skip of 2, ShouldShowAd refuses until MarkAdSkipped
  // has run twice: 2, 1, 0.
  data.skips = limit->skip;
  SaveData(*limit, data);
}

void MarkAdSkipped(const std::string& limitId) {
  const AdViewLimit* limit = FindLimitConfig(limitId);
  if (!limit || IsSparedAsMember(*limit)) return;
  AdViewLimitData data = LoadData(*limit);
  // The count stops at zero, so further skipped occasions aren't saved up as credit.
  if (data.skips > 0) --data.skips;
  SaveData(*limit, data);
}

// ---- For developers
static void ResetData() {
  // Covers only the limits in the present configuration, and saves no views and zero skips for
  // each.
  for (const AdViewLimit& limit : AdLogic::AdConfig().adViewLimits) SaveData(limit, {});
}

static void DumpData() {
  std::string text = "AdViewLimitData={\n";
  for (const AdViewLimit& limit : AdLogic::AdConfig().adViewLimits) {
    const AdViewLimitData data = LoadData(limit);
    std::vector<std::string> views;
    for (const DateTime& view : data.views) views.push_back(Format("'{0}'", {view}));
    text += Format("'{0}': {{ 'views': [ {1} ], 'skips': {2} }},\n", {limit.id, Join(views, ","), data.skips});
  }
  DebugUtils::Log(text + "}}", DebugUtils::ADS);
}

static void HandleOnCommand(const CommandHook::Words& words) {
  // Other commands come through here as well, so anything but "adlimit" and one more word is
  // ignored.
  if (words.size() != 2 || !EqualsIgnoringCase(words[0], "adlimit")) return;
  if (EqualsIgnoringCase(words[1], "reset")) ResetData();
  if (EqualsIgnoringCase(words[1], "dump")) DumpData();
}

void Init() { CommandHook::onCommand->Add(Globals(), HandleOnCommand); }
}  // namespace AdViewLimitLogic
