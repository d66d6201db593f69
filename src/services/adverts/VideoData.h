#pragma once

// The result of a video between two screens.
struct VideoData {
  bool didVideoComplete = false;
  bool wasVideoSkipped = false;  // not reported by the current clients
};
