#include "options/OptionsLogic.h"

#include "core/app/ApplicationLogic.h"
#include "engine/device/Device.h"
#include "engine/files/Settings.h"

namespace OptionsLogic {
bool UsesStandardMeasurement() { return Settings::Int("UNITMEASUREMENT") != int(Unit::Metric); }
PictureQualityOption GetPictureQuality() { return PictureQualityOption(Settings::Int("PICTURE_QUALITY")); }

void HandleSignUpSuccess() {
  Settings::SetInt("SWINGMETERLEFT", 0);
  Settings::SetInt("ARROW", 0);
}
void TOS() { Device::OpenUrl(ApplicationLogic::GetTermsURL()); }
void Privacy() { Device::OpenUrl(ApplicationLogic::GetPrivacyURL()); }
}  // namespace OptionsLogic
