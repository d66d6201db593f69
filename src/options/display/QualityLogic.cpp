#include "options/display/QualityLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/util/JexUtilities.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/SmoothBuffer.h"

namespace QualityLogic {
static ProcessWide<Quality> current{Quality::High};

static const MobileConfig::QualityGraphicSettings& Tuning() {
  const auto& graphics = MobileConfigRepository::Vars().graphics;
  return *current == Quality::High ? graphics.highQuality : graphics.lowQuality;
}

void Init() {
  *current = JexUtilities::IsLowMemoryDevice() ? Quality::Low : Quality::High;
  *SmoothBuffer::mostSamples = *current == Quality::High ? 4 : 1;
  if (Tuning().vsyncCount && Graphics::Exists()) Graphics::Now().WaitForScreen(*Tuning().vsyncCount);
}
Quality CurrentQualityLevel() { return *current; }
bool WorldRenderTextureEnabled() { return Tuning().worldRenderTextureEnabled; }
}  // namespace QualityLogic
