/*
 * Holds one shootout model and replaces it according to the age of its data. A model newly made by
 * CheckShootoutsModel isn't stored; it is kept only once it is passed to UpdateShootoutsModel.
 */
#include "events/shootouts/model/ShootoutsData.h"

#include "engine/data/Text.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "state/session/SessionLogic.h"

void ShootoutsData::UpdateShootoutsModel(const ShootoutsModelPtr& newModel, bool force) {
  // Equal times pass too, so a model changed without a reload can still replace the kept one.
  const bool isNewer = newModel && (!shootoutsModel || shootoutsModel->GetActiveShootoutDataTime() <=
                                                           newModel->GetActiveShootoutDataTime());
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
