#pragma once
#include <memory>

#include "engine/object/Component.h"

struct ShotParameters;

// Decides which grid a shot gets, and where it lies. It shares its object with the AimGrid.
class AimGridController final : public Component {
 public:
  enum class GridMode { None, Chip, Putt, Approach };
  static GridMode GetGridMode(const ShotParameters* shot);
  GridMode CurrentGridMode() const;

  bool advancedPutting = false;  // the player can walk round the green, and the line of the putt stays in sight

  void BeginShotSetup(const std::shared_ptr<ShotParameters>& shot);
  void EndShotSetup();
  void OnAimState(bool isActive);  // the aimer was pressed or let go
  void TogglePipDirection();
  void HidePips(bool hide);
  void SetForAdvancedView(bool isAdvancedView);
};
