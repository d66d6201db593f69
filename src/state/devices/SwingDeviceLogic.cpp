#include "state/devices/SwingDeviceLogic.h"

#include "core/NotBuilt.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "net/transport/ClientSession.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingTraits.h"
#include "state/options/OptionsLogic.h"

namespace SwingDeviceLogic {
static constexpr const char* deviceKey = PlayerPrefsKey::SwingDevice;

SwingDeviceType StartupSwingDevice() {
  const std::string name = Settings::Text(deviceKey);
  if (name == "PhiZuzu") {  // as older versions wrote it
    SetStartupSwingDevice(SwingDeviceType::Phigolf);
    return SwingDeviceType::Phigolf;
  }
  const SwingDeviceType device = FindEnum<SwingDeviceType>(name).value_or(SwingDeviceType::None);
  return device == SwingDeviceType::Count ? SwingDeviceType::None : device;
}
void SetStartupSwingDevice(SwingDeviceType device) { Settings::SetText(deviceKey, NameOf(device)); }

bool IsValidSwingDeviceSession() {
  const SwingDeviceSession& session = ClientSession::Instance().swingDeviceSession;
  return session.id && session.swingDeviceType == SwingDeviceManager::swingDeviceMode();
}

bool ShouldDisplayAvatar() {
  if (SwingDeviceManager::IsPhigolfMode()) return OptionsLogic::Options().phigolfAvatarEnabled.Get();
  return CurrentSwing().hasGolfer;
}

void InitStartupDevice() {
  if (StartupSwingDevice() != SwingDeviceType::None) NotBuilt("devices: the one that the client starts with");
}
void ClearSkyTrakInfo() {
  if (StartupSwingDevice() == SwingDeviceType::SkyTrak) NotBuilt("devices: forgetting the launch monitor's account");
}
}  // namespace SwingDeviceLogic
