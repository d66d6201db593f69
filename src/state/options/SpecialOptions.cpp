/*
 * Gives options whose value comes from somewhere other than a plain preference, or whose change
 * has further effects. Get reads the current source, such as the player's record or the startup
 * swing device, and Set writes back to it. Without a player, the equipment and language options
 * read as false and 0 and ignore writes. Where a Set here raises onChange, it does so last, so
 * subscribers see the new value.
 */
#include "state/options/SpecialOptions.h"

#include "core/strings/LocalizationLogic.h"
#include "core/util/JexUtilities.h"
#include "engine/sound/SoundSource.h"
#include "options/display/ScreenResolutionLogic.h"
#include "options/sound/Volumes.h"
#include "services/EventLogic.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

namespace OptionsLogic {
bool CustomEquipmentOption::Get() const {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && player->customEquipment;
}
void CustomEquipmentOption::Set(bool value) {
  if (const auto& player = PlayerLogic::CurrentPlayer()) player->customEquipment = value;
}

AutoActivateOption CCPassOption::Get() const { return PassOption(); }
void CCPassOption::Set(AutoActivateOption value) {
  SetPassOption(value);
  onChange.Raise();
}

std::int32_t LanguageOption::Get() const {
  const auto& player = PlayerLogic::CurrentPlayer();
  // A negative index, for a language that isn't in the list, becomes 0, the first entry.
  return player ? std::max(LocalizationLogic::GetLanguageIndex(player->prefferedLanguage), 0) : 0;
}
void LanguageOption::Set(std::int32_t index) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const auto* language = LocalizationLogic::GetLanguageDefByIndex(index);
  if (player && language) player->prefferedLanguage = language->languageId;
}

bool SwingDeviceOption::Get() const { return SwingDeviceLogic::StartupSwingDevice() == device; }
void SwingDeviceOption::Set(bool value) {
  const std::string name = NameOf(device);
  EventLogic::LogEvent(name + (value ? "OptIn" : "OptOut"), name, name + "OptIn");
  const SwingDeviceType chosen = SwingDeviceLogic::StartupSwingDevice();
  if (value) {
    // If the other device is stored, this call first stores None and raises the other option's
    // onChange; the next line then stores this device. The nested call passes false, so it can't
    // recurse back here.
    if (chosen != SwingDeviceType::None) other.Set(false);
    SwingDeviceLogic::SetStartupSwingDevice(device);
  } else if (chosen == device || device == SwingDeviceType::Phigolf) {
    SwingDeviceLogic::SetStartupSwingDevice(SwingDeviceType::None);
  }
  onChange.Raise();
}

bool ShadowsOption::CanChange() const { return JexUtilities::SupportsShadows(); }
bool VibrationOption::CanChange() const { return JexUtilities::SupportsVibration(); }

void SFXVolumeOption::Reset() {
  FloatPrefOption::Reset();
  // Must follow the base's reset, so that the volume is read after the preference has changed.
  SoundEffects::SetVolume(SoundLogic::SFXVolume());
}

void ResolutionOption::Remember(std::int32_t chosen) const {
  index = chosen;
  windowSize = Display::Current();
}
std::int32_t ResolutionOption::Get() const {
  // The index holds only for the window size it was remembered with. After a resize it is looked
  // up again and cached, which is why a const Get may write both fields.
  if (windowSize != Display::Current()) Remember(ScreenResolutionLogic::GetResolutionIndexFromScreenSize());
  return index;
}
void ResolutionOption::Set(std::int32_t to) {
  Remember(to);
  onChange.Raise();
}
}  // namespace OptionsLogic
