/*
 * Keeps the newest known model of a shootout and finds the phase that is running.
 * CheckShootoutsModel hands out the kept model or, for another id, a bare one without data.
 */
#include "events/ShootoutsData.h"

#include "engine/data/Text.h"
#include "state/session/SessionLogic.h"

const ShootoutData::Phase* ShootoutsModel::FindPhase() const {
  if (!activeShootoutData) return nullptr;
  const auto& phases = activeShootoutData->shootout.phases;
  const DateTime now = DateTime::UtcNow();
  // The start belongs to a phase and the end doesn't, so phases that adjoin never both match.
  const auto found =
      std::ranges::find_if(phases, [&](const auto& phase) { return phase.utcStart <= now && now < phase.utcEnd; });
  // Points into the model's own data and goes stale when that is replaced.
  return found == phases.end() ? nullptr : &*found;
}

void ShootoutsData::UpdateShootoutsModel(const ShootoutsModelPtr& newModel, bool force) {
  const bool isNewer = newModel && (!shootoutsModel || shootoutsModel->GetActiveShootoutDataTime() <=
                                                           newModel->GetActiveShootoutDataTime());
  // Equal times count as newer, so a reload with the same time is taken. With force even a null
  // model is, which clears the kept one.
  if (force || isNewer) shootoutsModel = newModel;
}
ShootoutsModelPtr ShootoutsData::CheckShootoutsModel(const std::string& shootoutId) const {
  if (shootoutId.empty()) return nullptr;
  if (shootoutsModel && EqualsIgnoringCase(shootoutsModel->activeShootoutId, shootoutId)) return shootoutsModel;
  auto model = std::make_shared<ShootoutsModel>();
  model->activeShootoutId = shootoutId;
  return model;
}
ShootoutsModelPtr ShootoutsData::CheckShootoutsModel() const {
  return CheckShootoutsModel(SessionLogic::ActiveShootoutId());
}
