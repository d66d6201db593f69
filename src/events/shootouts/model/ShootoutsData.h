#pragma once
#include <memory>
#include <string>

struct ShootoutsModel;

// Keeps the player's shootout between one visit and the next. The main menu, the home screen and its cards share it.
struct ShootoutsData {
  std::shared_ptr<ShootoutsModel> shootoutsModel;

  // An older one doesn't take the place of a newer one, and none doesn't take any, unless it is forced.
  void UpdateShootoutsModel(const std::shared_ptr<ShootoutsModel>& newModel, bool force);
  // The one that is kept, when it is about this shootout; else a new one. None without an id.
  std::shared_ptr<ShootoutsModel> CheckShootoutsModel(const std::string& shootoutId) const;
  std::shared_ptr<ShootoutsModel> CheckShootoutsModel() const;  // about the player's own
};
using ShootoutsDataPtr = std::shared_ptr<ShootoutsData>;
