#pragma once
#include <optional>
#include <vector>

#include "play/world/CoverageDef.h"

// The views round the green that the player can walk through while a putt is set up, and the one they have come to.
class GreenCameraRing {
 public:
  // Both tell whether the view has a place in the ring; otherwise the place stays as it was.
  bool Begin(const std::optional<CoverageDef>& avatarView);  // where the golfer is seen
  bool GoTo(const CoverageDef& view);
  void Leave();  // the shot is set up

  bool IsAtBeginning() const { return current == beginning; }
  std::optional<CoverageDef> GetNextGreenCamera(int direction);  // absent, and nothing changes, without a ring

 private:
  void Build();
  std::optional<int> Find(const std::optional<CoverageDef>& view) const;

  static constexpr int none = -1;
  std::vector<CoverageDef> cameras;
  std::optional<CoverageDef> avatarCamera;
  int beginning = none, current = none;
};
