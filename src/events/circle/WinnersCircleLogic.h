#pragma once
#include "core/commands/BaseCommand.h"

struct Color;
struct GameSetupData;
struct ItemList;
struct WinnersCircleEvent;

// One shot at a hole with rings around its pin. In each waits a chest, in the cup the best one. Targets are counted
// from the pin, which is 0, to the outermost ring.
namespace WinnersCircleLogic {
Routine LoadEvents(Ref<BaseCommand> parent, bool isWaitedFor = true);  // when the list is outdated
WinnersCircleEvent* CurrentWinnersCircleEvent();  // absent when none is running; another one after the next list
void SetWinnersCirleEquipment(const GameSetupData& game);
ItemList GetListOfCustomClubs();

std::string ChestColorFromIndex(int targetIndex);  // "Pearl"
std::string ChestColorAsString(int targetIndex);   // "Pearl chest"
std::string ChestNameForAnalytics(int targetIndex);
const Color& ChestColor(int targetIndex);
Color ChestNameColor(int targetIndex);  // lighter: it is read on ink

bool TargetWon(const WinnersCircleEvent& event, int targetIndex);
bool AllTargetsWon();
bool AllButPinWon();
int OutermostPrizeAvailableToPlayer();  // -1: all are won

// The area in which each ring counts, from the outermost one on: inches from the hole. What is won has none, and
// belongs to the next ring outward.
struct TargetBand {
  int target = 0, inner = -1, outer = -1;
  bool IsWon() const { return outer < 0; }
  bool operator==(const TargetBand&) const = default;
};
std::vector<TargetBand> TargetTuples();
}  // namespace WinnersCircleLogic
