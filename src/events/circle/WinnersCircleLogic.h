#pragma once
#include "core/commands/BaseCommand.h"

struct Color;
struct GameSetupData;
struct ItemList;
struct WinnersCircleEvent;

// The winners' circle: one shot at a hole with rings around its pin. Each ring has a chest, and the cup has the best
// one. Target 0 is the pin, and the rings are counted outwards.
namespace WinnersCircleLogic {
Routine LoadEvents(Ref<BaseCommand> parent, bool isWaitedFor = true);  // only if the list is outdated
WinnersCircleEvent* CurrentWinnersCircleEvent();  // null if none is running; only valid until a new list arrives
void SetWinnersCirleEquipment(const GameSetupData& game);
ItemList GetListOfCustomClubs();

std::string ChestColorFromIndex(int targetIndex);  // "Pearl"
std::string ChestColorAsString(int targetIndex);   // "Pearl chest"
std::string ChestNameForAnalytics(int targetIndex);
const Color& ChestColor(int targetIndex);
Color ChestNameColor(int targetIndex);  // lighter, for dark backgrounds

bool TargetWon(const WinnersCircleEvent& event, int targetIndex);
bool AllTargetsWon();
bool AllButPinWon();
int OutermostPrizeAvailableToPlayer();  // -1: all are won

// The band around the hole in which a target is won, in inches, from the outermost target inwards. A won target has
// none; its area belongs to the next target outwards.
struct TargetBand {
  int target = 0, inner = -1, outer = -1;
  bool IsWon() const { return outer < 0; }
  bool operator==(const TargetBand&) const = default;
};
std::vector<TargetBand> TargetTuples();
}  // namespace WinnersCircleLogic
