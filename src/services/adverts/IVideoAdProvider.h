#pragma once
#include <string>

#include "engine/object/Object.h"
#include "engine/object/Routine.h"
#include "services/adverts/VideoData.h"

namespace MobileConfig {
struct Source;
}

// One source of videos between screens, whichever client is behind it.
class IVideoAdProvider : public Object {
 public:
  virtual bool IsEnabled() const = 0;
  virtual bool IsVideoReady() const = 0;
  virtual std::string Name() const = 0;  // for analytics
  virtual void PrepareVideo() {}
  virtual Routine WaitForVideoRequest() = 0;  // It ends whether or not a video has come.
  virtual RoutineOf<VideoData> ShowVideo() = 0;
};

Ref<IVideoAdProvider> CreateVideoAdProvider(const MobileConfig::Source& source);
