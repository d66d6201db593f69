#pragma once
#include <optional>
#include <vector>

#include "play/world/CoverageDef.h"

// The views around the green that the player can step through while a putt is set up, and the current one.
class GreenCameraRing {
 public:
  // Both return whether the view is in the ring. If not, the current view doesn't change.
  bool Begin(const std::optional<CoverageDef>& avatarView);  // the view that shows the golfer
  bool GoTo(const CoverageDef& view);
  void Leave();  // called when the shot is set up

  bool IsAtBeginning() const { return current == beginning; }
  std::optional<CoverageDef> GetNextGreenCamera(int direction);  // empty if the ring has no views

 private:
  void Build();
  std::optional<int> Find(const std::optional<CoverageDef>& view) const;

  static constexpr int none = -1;
  std::vector<CoverageDef> cameras;
  std::optional<CoverageDef> avatarCamera;
  int beginning = none, current = none;
};
