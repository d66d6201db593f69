#pragma once
#include <string>

#include "engine/object/Object.h"
#include "engine/object/Routine.h"
#include "services/adverts/VideoData.h"

namespace MobileConfig {
struct Source;
}

// A source of videos shown between screens, whichever client provides them.
class IVideoAdProvider : public Object {
 public:
  virtual bool IsEnabled() const = 0;
  virtual bool IsVideoReady() const = 0;
  virtual std::string Name() const = 0;  // for analytics
  virtual void PrepareVideo() {}
  virtual Routine WaitForVideoRequest() = 0;  // ends whether or not a video is available
  virtual RoutineOf<VideoData> ShowVideo() = 0;
};

Ref<IVideoAdProvider> CreateVideoAdProvider(const MobileConfig::Source& source);
