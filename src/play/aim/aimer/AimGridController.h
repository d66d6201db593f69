#pragma once
#include <memory>

#include "engine/object/Component.h"
#include "state/options/OptionsTable.h"

class AimGrid;
class GameCamera;

struct ShotParameters;

// Decides which grid a shot gets, and where it lies. It shares its object with the AimGrid. A putt's grid lies between
// ball and pin; the others lie around the aim and show only while the aimer is pressed.
class AimGridController final : public Component {
 public:
  enum class GridMode { None, Chip, Putt, Approach };
  static GridMode GetGridMode(const ShotParameters* shot);
  GridMode CurrentGridMode() const { return currentGridMode; }

  bool advancedPutting = false;  // the player can walk round the green, and the line of the putt stays in sight

  void BeginShotSetup(const std::shared_ptr<ShotParameters>& shot);
  void EndShotSetup();
  void OnAimState(bool isActive);  // the aimer was pressed or let go
  void TogglePipDirection();
  void HidePips(bool hide);
  void SetForAdvancedView(bool isAdvancedView);

 private:
  void Created() override;
  void Destroyed() override;
  void Unsubscribe();

  void OnShotChange(const ShotParameters& shot, int flags);
  void OnCoverageActivated(GameCamera* camera);
  void OnPuttGridDotChange(OptionsLogic::GridDotSpeed speed);

  bool RefreshGridMode();  // returns whether the mode has changed and the grid was set up for it
  void SetupGrid();        // also if the mode is the same
  void SetupChipGrid();
  void SetupApproachGrid();
  void SetupPuttGrid();
  void SetupPuttDragGrid();
  void SetSquare(int margin, int cellSize);
  void SetPlainLook(float pipSpeed);
  void SetPuttLook();

  void FollowAim();
  void UpdateApproachGrid();
  void UpdateExpandedSize();
  void UpdateApproachPips();
  void UpdateGridAlpha();
  Vector3 AimPosition() const;

  Ref<AimGrid> aimGrid;
  std::shared_ptr<ShotParameters> shotParameters;
  GridMode currentGridMode = GridMode::None;
  bool isAimActive = false;
  bool usingExpandedSize = false;  // the camera was far from the approach grid since the view last changed
};
