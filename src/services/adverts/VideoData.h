#pragma once

// How a video between two screens went.
struct VideoData {
  bool didVideoComplete = false;
  bool wasVideoSkipped = false;  // Neither of today's clients tells of it.
};
