#pragma once
#include <memory>
#include <string>

struct ShootoutsModel;

// Keeps the player's shootout between one visit and the next. The main menu, the home screen and its cards share it.
struct ShootoutsData {
  std::shared_ptr<ShootoutsModel> shootoutsModel;

  // Ignores null and models with older data, unless `force` is set.
  void UpdateShootoutsModel(const std::shared_ptr<ShootoutsModel>& newModel, bool force);
  // Returns the kept model if it has this id, otherwise a new one. Null if the id is empty.
  std::shared_ptr<ShootoutsModel> CheckShootoutsModel(const std::string& shootoutId) const;
  std::shared_ptr<ShootoutsModel> CheckShootoutsModel() const;  // for the player's active shootout
};
using ShootoutsDataPtr = std::shared_ptr<ShootoutsData>;
