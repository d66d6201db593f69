#include "state/options/OptionsTable.h"

#include "core/settings/PlayerPrefsKey.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"

// `resetOptions` has the master volume before the volumes that depend on it.
OptionsLogic::OptionsTable::OptionsTable()
    : phigolfAvatarEnabled(PlayerPrefsKey::phiZuzuShowAvatar, true),
      phigolfUseRealClub(PlayerPrefsKey::phiZuzuRealClub, false),
      phigolfAutoPuttEnabled(PlayerPrefsKey::phiZuzuAutoPutt, false),
      masterVolume("MASTER_VOLUME", Device::IsDesktop() ? 0.5F : 1),
      fullscreen(PlayerPrefsKey::CustomFullscreen, Display::IsFullScreen()),
      resetOptions{&shadowsEnabled,      &chatEnabled,
                   &vibrationEnabled,    &shotDisplayEnabled,
                   &slowMeterEnabled,    &puttingPowerEnabled,
                   &ruvizuDidEnabled,    &doraVezEnabled,
                   &approachGridEnabled, &holeInOneChallengesEnabled,
                   &holeInfoEnabled,     &customizeEquipmentOption,
                   &onlineAvailability,  &swingMeterOption,
                   &unitMeasurement,     &musicEnabled,
                   &masterVolume,        &musicVolume,
                   &commentaryVolume,    &soundEffectsVolume} {}
