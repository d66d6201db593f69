/*
 * Answers whether shootouts are open to the player and turns changes in a shootout into
 * notifications. CheckRoundNotification reads the state saved at the last check, saves the present
 * one, lets Compare mark the differences and FindOccasion choose the news, and then has
 * ShootoutsRoundNotification build it. The saved state and the last seen rank live in Settings as
 * text under keys with the user's id, so players on one device don't share them.
 */
#include "events/shootouts/model/ShootoutsLogic.h"

#include "engine/data/Format.h"
#include "engine/files/Settings.h"
#include "events/shootouts/model/ShootoutsRoundNotification.h"
#include "net/transport/ClientSession.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameSession.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"

namespace ShootoutsLogic {
using Phase = ShootoutsModel::Phase;

bool ActiveShootout() { return !SessionLogic::ActiveShootoutId().empty(); }
bool ShouldDisplayShootout() { return FTELogic::IsMandatoryFteComplete() && ActiveShootout(); }
bool PlayerHasAccessToShootoutLandingPage() { return SwingDeviceLogic::StartupSwingDevice() == SwingDeviceType::None; }
bool IsShootoutGame() {
  const auto& game = ClientSession::Instance().activeGameSession;
  return game && game->IsShootouts();
}

std::string GetTheme(const ShootoutData& shootout) {
  return shootout.theme.empty() ? "FirstTournament" : shootout.theme;
}
std::int32_t GetLastRoundNumber(const ShootoutData::Section& section) {
  return section.rounds.empty() ? 0 : section.GetLastRoundNumber();
}
const ShootoutData::Round* GetCurrentRound(const ShootoutsModel& model, const Phase& phase) {
  const auto* section = model.ActiveShootoutSectionData();
  const auto* round = section ? section->FindRound(phase.roundNumber) : nullptr;
  // The last round is left out by its number: with rounds 1 to 4, round 3 is returned and round 4
  // gives null. The pointer refers to the model's data.
  return round && round->number < GetLastRoundNumber(*section) ? round : nullptr;
}

// ---- Saved values
static std::optional<std::int32_t> NumberAfter(const std::string& start, const std::string& text) {
  // The start must end with the separator: without it, "id_2_1" would also match a value saved for
  // cycle 12. With the start "id_2_1_", the text "id_2_1_35" gives 35 and "id_3_1_35" gives
  // nothing.
  return text.starts_with(start) ? FromText<std::int32_t>(text.substr(start.size())) : std::nullopt;
}
static std::string LastSeenRankKey() { return "Shootout_LastSeenRank_" + ClientSession::Instance().userId; }
std::optional<std::int32_t> GetLastSeenRank(const std::string& shootoutId, std::int32_t round, std::int32_t cycle) {
  return NumberAfter(Format("{0}_{1}_{2}_", {shootoutId, round, cycle}), Settings::Text(LastSeenRankKey()));
}
void SetLastSeenRank(const std::string& shootoutId, std::int32_t round, std::int32_t cycle, std::int32_t rank) {
  Settings::SetText(LastSeenRankKey(), Format("{0}_{1}_{2}_{3}", {shootoutId, round, cycle, rank}));
}

static std::string LastCheckKey(const char* value, const std::string& userId) {
  return Format("Shootout_LastCheckRoundNotification_{0}_{1}", {value, userId});
}
std::optional<LastCheck> GetLastCheckRoundNotification(const std::string& userId, const std::string& shootoutId) {
  const auto read = [&](const char* value) {
    return NumberAfter(shootoutId + "_", Settings::Text(LastCheckKey(value, userId)));
  };
  const auto round = read("Round"), cycle = read("Cycle"), status = read("Status");
  // The three values are separate settings, so one that is missing or belongs to another shootout
  // makes the whole check count as never made.
  if (!round || !cycle || !status) return std::nullopt;
  return LastCheck{*round, *cycle, *status};
}
void SetLastCheckRoundNotification(const std::string& userId, const std::string& shootoutId, const LastCheck& check) {
  const auto write = [&](const char* value, std::int32_t number) {
    Settings::SetText(LastCheckKey(value, userId), shootoutId + "_" + ToText(number));
  };
  write("Round", check.round);
  write("Cycle", check.cycle);
  write("Status", check.status);
}

// ---- Round notifications
namespace {
struct WhatChanged {
  bool status = false, round = false, cycle = false;
};
WhatChanged Compare(const std::optional<LastCheck>& last, const Phase& phase, std::int32_t status) {
  // A missing check counts as the first of the round. In that case isFirstOfRound is already true,
  // so the test of the cycle below doesn't read last.
  const bool isFirstOfRound = !last || last->round < phase.roundNumber;
  // With round 1, cycle 2 saved and round 2, cycle 1 now, the cycle counts as new although its
  // number fell, unless the phase is initial. Round 1 never sets round, since no earlier round led
  // to it.
  return {.status = !last || status != last->status,
          .round = isFirstOfRound && phase.roundNumber > 1,
          .cycle = (isFirstOfRound || last->cycle < phase.roundCycle) && !phase.IsInitial()};
}

using Occasion = ShootoutsRoundNotification::Occasion;
// The first rule that matches decides, even when it then returns nothing. The model needs its data
// and timer pool, which CheckRoundNotification ensures by getting a phase first.
std::optional<Occasion> FindOccasion(const ShootoutsModel& model, const Phase& phase, const WhatChanged& changed) {
  using Player = ShootoutPlayerResults::PlayerState::Status;
  using Status = ShootoutsRoundNotification::Status;
  const auto& [player, results] = model.activeShootoutData->shootoutPlayerResults;
  const std::int32_t round = player.roundNumber, cycle = player.roundCycle;
  // Searches from the back, so the last qualified entry of the list is taken as the round that the
  // player came through.
  const auto qualified = std::find_if(results.rbegin(), results.rend(), [](const auto& one) { return one.qualified; });
  const bool hasQualified = qualified != results.rend();
  const bool isOpen = phase.type == Phase::Type::Active;

  if (changed.status && player.status == Player::Disqualified) {
    return Occasion{round, cycle, round, false, phase, Status::Disqualified};
  }
  // A new cycle is enough here, because the status may still be RetryAvailable from the cycle
  // before and would show no change.
  if (player.status == Player::RetryAvailable && (changed.status || changed.cycle) && isOpen) {
    return Occasion{round, cycle, round, false, phase, Status::RetryAvailable};
  }
  if (changed.status && player.status == Player::PendingNextRound) {
    // The player's round is already the next one, so the completed round comes from the qualified
    // result and the target is the beginning of the new round.
    const Phase* next = model.activeShootoutsTimerPool->FindBeginningOfRoundPhase(round);
    if (!hasQualified || !next) return std::nullopt;
    return Occasion{qualified->roundNumber, qualified->roundCycle, round, true, *next, Status::PendingNextRound};
  }
  if (changed.round && player.status == Player::Active) {
    // After the first hole the news of the new round would come too late, so nothing is returned.
    if (player.holesPlayedCount != 0 || !isOpen || !hasQualified) return std::nullopt;
    return Occasion{qualified->roundNumber, qualified->roundCycle, round, true, phase, Status::Active};
  }
  if (changed.status && player.status == Player::Complete) {
    const auto* section = model.ActiveShootoutSectionData();
    // Takes rounds to be numbered from 1 without gaps: with 4 rounds, only round 4 passes.
    if (!section || round != std::int32_t(section->rounds.size())) return std::nullopt;
    return Occasion{round, cycle, round, true, phase, Status::Completed};
  }
  return std::nullopt;
}
}  // namespace

std::shared_ptr<ShootoutsRoundNotificationDeepLink> CheckRoundNotification(const ShootoutsModel& model) {
  const auto phase = model.GetActivePhase();
  if (!phase || phase->type == Phase::Type::Processing) return nullptr;  // compared in the next phase
  const std::string userId = ClientSession::Instance().userId;
  const auto status = std::int32_t(model.activeShootoutData->shootoutPlayerResults.playerState.status);
  const auto last = GetLastCheckRoundNotification(userId, model.activeShootoutId);
  // Must follow the reading of last, or there would be no difference left to find. A check that
  // yields no notification uses up its change as well.
  SetLastCheckRoundNotification(userId, model.activeShootoutId, {phase->roundNumber, phase->roundCycle, status});

  const auto occasion = FindOccasion(model, *phase, Compare(last, *phase, status));
  const auto notification = occasion ? ShootoutsRoundNotification::Create(model, *occasion) : nullptr;
  if (!notification) return nullptr;
  const auto link = std::make_shared<ShootoutsRoundNotificationDeepLink>();
  link->shootoutsRoundNotification = notification;
  return link;
}
}  // namespace ShootoutsLogic
