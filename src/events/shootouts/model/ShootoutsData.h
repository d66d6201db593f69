#pragma once
#include "events/shootouts/model/ShootoutsModel.h"

// Keeps the player's shootout between one visit and the next. The main menu, the home screen and its cards share it.
struct ShootoutsData {
  ShootoutsModelPtr shootoutsModel;

  // An older one doesn't take the place of a newer one, and none doesn't take any, unless it is forced.
  void UpdateShootoutsModel(const ShootoutsModelPtr& newModel, bool force);
  // The one that is kept, when it is about this shootout; else a new one. None without an id.
  ShootoutsModelPtr CheckShootoutsModel(const std::string& shootoutId) const;
  ShootoutsModelPtr CheckShootoutsModel() const;  // about the player's own
};
using ShootoutsDataPtr = std::shared_ptr<ShootoutsData>;
