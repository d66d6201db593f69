/*
 * Loads the winners' circle events and answers questions about the current one: its targets, its
 * chest colours and the clubs chosen for it. Functions that need an event and aren't given one
 * look up the first in ClientSession on each call, so nothing is cached here. LoadEvents hands a
 * new list to SessionLogic, and SetWinnersCirleEquipment must have stored a setup before
 * GetListOfCustomClubs can return anything. The questions about prizes and bands rest on
 * TargetWon, which reads one bit of the event's progress per target.
 */
#include "events/circle/WinnersCircleLogic.h"

#include "core/strings/StringTable.h"
#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/catalogue/ItemList.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/session/SessionLogic.h"
#include "ui/look/ColorLogic.h"

namespace WinnersCircleLogic {
Routine LoadEvents(Ref<BaseCommand> parent, bool isWaitedFor) {
  if (!SessionLogic::ShouldCheckForWinnersCircle()) co_return;
  const auto request = New<GetWinnersCircleEventsRequest>();
  // No failure message: the player doesn't know of any event yet.
  const SendOptions onTheWay{.message = StringTable::GetString("webrequest.getwinnerscircle"),
                             .showFailureMessage = false,
                             .minimumProgressPanelTime = 0.3};
  if (!co_await Send(parent, request, isWaitedFor ? onTheWay : inSilence)) co_return;
  // An empty answer is not handed on, so it leaves the session as it was.
  if (!request->response->winnersCircleEvents.empty()) SessionLogic::HandleWinnersCircle(*request->response);
}

WinnersCircleEvent* CurrentWinnersCircleEvent() {
  auto& events = ClientSession::Instance().winnersCircleEvents;
  return events.empty() ? nullptr : &events.front();
}

void SetWinnersCirleEquipment(const GameSetupData& game) {
  // The event keeps its own copy, so the caller's object may go away. Without an event nothing is
  // stored.
  if (auto* event = CurrentWinnersCircleEvent()) event->equipment = std::make_shared<const GameSetupData>(game);
}

static std::shared_ptr<Item> Shown(const EquipmentDef& def) {
  const auto item = std::make_shared<Item>();
  item->name = def.Name();
  item->imageLarge = def.zazUrazData.imageLarge;
  return item;
}
// Irons and pitching wedges are shown as the set that they belong to.
ItemList GetListOfCustomClubs() {
  ItemList list;
  const auto* event = CurrentWinnersCircleEvent();
  if (!event || !event->equipment) return list;
  // Raised only once a set has been found, so an iron whose set is unknown leaves the next iron a
  // try. With irons 5, 6 and 7 of one known set, only the first adds a row.
  bool hasIrons = false;
  for (const ClubDef& named : event->equipment->clubDefWrapper.clubDefs) {
    const auto club = EquipmentDefRepository::Find<ClubDef>(named.id);
    if (!club) continue;
    if (club->clubClass != "Iron" && club->clubClass != "PW") {
      list.AddElement(Shown(*club));
    } else if (const auto set = ClubLogic::GetClubSetById(club->inventoryDisplay.subSetDefId);
               set && !std::exchange(hasIrons, true)) {
      list.AddElement(Shown(*set));
    }
  }
  // Only the first ball set is shown, and an empty list must not reach front().
  const auto& balls = event->equipment->ballSetWrapper.ballSetDefs;
  if (const auto ball = balls.empty() ? nullptr : BallSetLogic::GetBallSetById(balls.front().id)) {
    list.AddElement(Shown(*ball));
  }
  list.totalItems = std::int32_t(list.items.size());
  return list;
}

// ---- The chests

static std::size_t LookOf(int targetIndex) {
  const std::size_t last = ColorLogic::WinnersCircleTargetColors.size() - 1;
  // A negative index takes the last colour, as does one past the end. With six colours, -1 and 9
  // both give 5, and 2 stays 2.
  return targetIndex < 0 ? last : std::min(std::size_t(targetIndex), last);
}
std::string ChestColorFromIndex(int targetIndex) {
  static constexpr const char* names[] = {"WinnersCircle.Colors.Pearl",    "WinnersCircle.Colors.Crimson",
                                          "WinnersCircle.Colors.Marigold", "WinnersCircle.Colors.Magenta",
                                          "WinnersCircle.Colors.Emerald",  "WinnersCircle.Colors.Azure"};
  // LookOf limits the index by the number of colours, not of names, so this array needs at least
  // as many entries as WinnersCircleTargetColors.
  return StringTable::GetString(names[LookOf(targetIndex)]);
}
std::string ChestColorAsString(int targetIndex) {
  return StringTable::GetFormattedString("WinnersCircle.Winner.DynamicChest", ChestColorFromIndex(targetIndex));
}
std::string ChestNameForAnalytics(int targetIndex) {
  // ChestColorFromIndex would turn -1 into the last colour, so "no target" needs its own answer
  // here.
  return targetIndex < 0 ? "None" : ChestColorFromIndex(targetIndex);
}
const Color& ChestColor(int targetIndex) { return ColorLogic::WinnersCircleTargetColors[LookOf(targetIndex)]; }
Color ChestNameColor(int targetIndex) { return Mix(ChestColor(targetIndex), colors::White, 0.35F); }

// ---- Won targets

bool TargetWon(const WinnersCircleEvent& event, int targetIndex) {
  constexpr int mostTargets = 32;  // bits of `progress`
  // The range is checked first because shifting by a negative number or by the full width is
  // undefined. With progress 5, binary 101, targets 0 and 2 are won and 1 is not.
  return targetIndex >= 0 && targetIndex < mostTargets && event.progress >> targetIndex & 1;
}

static bool IsWonFrom(int first) {
  const auto* event = CurrentWinnersCircleEvent();
  // Without an event, or with no target from `first` on, the loop body never runs and the answer
  // is true.
  for (int target = first; event && target < std::ssize(event->targets); ++target) {
    if (!TargetWon(*event, target)) return false;
  }
  return true;
}
bool AllTargetsWon() { return IsWonFrom(0); }
bool AllButPinWon() { return IsWonFrom(1); }

int OutermostPrizeAvailableToPlayer() {
  const auto* event = CurrentWinnersCircleEvent();
  // -1 also stands for no event. With three targets and progress 4, only target 2 is won, so the
  // result is 1.
  int target = event ? int(event->targets.size()) - 1 : -1;
  while (target >= 0 && TargetWon(*event, target)) --target;
  return target;
}

std::vector<TargetBand> TargetTuples() {
  std::vector<TargetBand> bands;
  const auto* event = CurrentWinnersCircleEvent();
  if (!event) return bands;
  // The pin gets no band, as the loop ends at target 1. With radii 0, 60, 120 and 180 and only
  // target 2 won, target 3 gets 60 to 180, target 2 keeps its -1, and target 1 gets 0 to 60.
  for (int target = int(event->targets.size()) - 1; target > 0; --target) {
    TargetBand& band = bands.emplace_back(TargetBand{.target = target});
    if (TargetWon(*event, target)) continue;
    int next = target - 1;
    while (next >= 0 && TargetWon(*event, next)) --next;
    band.outer = event->targets[std::size_t(target)].radius;
    // If all targets further in are won, the band reaches to the centre.
    band.inner = next < 0 ? 0 : event->targets[std::size_t(next)].radius;
  }
  return bands;
}
}  // namespace WinnersCircleLogic
