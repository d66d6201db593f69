/*
 * Fills the shootout's tile among the coin rooms with its name, the state of the round, a
 * countdown and the levels that can play. The texts come from the model's active phase and its
 * shootout data; without such a phase the visitor is told and the tile keeps its old content.
 * `Init` can be called repeatedly to refresh the same tile.
 */
#include "events/shootouts/card/ShootoutsRoomSelectEntryPanel.h"

#include <set>

#include "core/strings/StringTable.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "events/shootouts/model/ShootoutsNavSession.h"
#include "state/player/PlayerLogic.h"

Ref<ShootoutsRoomSelectEntryPanel> ShootoutsRoomSelectEntryPanel::Create() {
  const auto tile = Instantiate<ShootoutsRoomSelectEntryPanel>("DynamicEntries/Shootouts/ShootoutsRoomSelectEntry",
                                                               PanelParent(PanelRoot::BaseWidth));
  // Keeps the tile from appearing before it has been filled.
  tile->gameObject->SetActive(false);
  return tile;
}

static std::string RoundInfo(const ShootoutsModel& model, const ShootoutsModel::Phase& phase) {
  using Type = ShootoutsModel::Phase::Type;
  using StringTable::GetExpandedString, StringTable::GetString;
  const std::string number = ToText(phase.roundNumber);
  const auto* round = model.FindPlayerRound();
  // The player's own round wins over the phase's type, so its hole count is shown even during a
  // preview. If the player has no round, or one with another number, the general texts below
  // apply.
  if (round && round->number == phase.roundNumber) {
    return GetExpandedString("Shootouts.RoomSelection.RoundInfo.Detailed",
                             {{"RoundNumber", number}, {"HoleCount", ToText(round->holeCount)}});
  }
  if (phase.type == Type::Preview) return GetString("Generic.ComingSoon");
  if (phase.EndedOrEndedProcessing()) return GetString("Generic.Ended");
  // What remains is a running round, of which just the number is given.
  return GetExpandedString("Shootouts.RoomSelection.RoundInfo.Short", {{"RoundNumber", number}});
}

void ShootoutsRoomSelectEntryPanel::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session,
                                         bool /*buttonsEnabled*/) {
  const ShootoutsModel& model = *session->model;
  const auto phase = model.GetActivePhase();
  if (!phase) return visitor.Fail(ShootoutsComponentVisitor::FailId::InvalidShootoutData, "No active phase.");
  titleLabel->SetText(model.activeShootoutData->shootout.name);
  roundInfoLabel->SetText(RoundInfo(model, *phase));
  // The countdown belongs to an active phase; in other phases its parent is hidden and the timer
  // isn't started.
  roundEndsParent->SetActive(phase->type == ShootoutsModel::Phase::Type::Active);
  if (roundEndsParent->IsActive()) roundEnds->InitAndStartTimer(phase->end);

  // Removes the rows of an earlier call, which would otherwise pile up.
  for (const auto& old : levelTable->Children()) old->Destroy();
  std::set<std::string> listed;
  for (const ShootoutData::Section& section : model.activeShootoutData->shootout.sections) {
    // Sections may share a lowest tier, and each tier gets one row: tiers A, B, A give the rows A
    // and B, in the order of first appearance.
    if (!listed.insert(section.tierMin).second) continue;
    const auto tier = PlayerLogic::TierNameToTierEnum(section.tierMin);
    // A name that doesn't match a known tier is shown as it stands.
    Instantiate(levelTemplate, levelTable)
        ->SetText(tier ? PlayerLogic::TierOrHallOfFame(*tier, false) : section.tierMin);
  }
}
