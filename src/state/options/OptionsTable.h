/*
 * Declares the options as members that each know their key and default, so reading or changing one
 * goes straight to the device's settings. Constructing the table also writes the default volumes
 * where none are stored. Members whose defaults depend on the device or display are initialised in
 * the constructor.
 */
#pragma once
#include "state/options/SpecialOptions.h"

namespace OptionsLogic {
// Settings store these values as numbers, so reordering the names would change the meaning of
// saved choices.
ENUM(SwingMeterOption, Right, Left, None)
ENUM(Unit, Standard, Metric)  // yards and feet, or metres
ENUM(GridDotSpeed, Standard, Classic)
ENUM(PictureQualityOption, Standard, High_2560_60)

// All options, with the keys of their settings and their defaults.
struct OptionsTable {
  OptionsTable();

  // Communication
  BoolPrefOption chatEnabled{"CHATENABLED", true};
  BoolPrefOption chatInGameEnabled{"CHATINGAMEENABLED", true};
  BoolPrefOption countryClubChatEnabled{"COUNTRYCLUBCHATENABLED", true};
  BoolPrefOption chatBlocked{"CHATBLOCKED", true};
  BoolPrefOption onlineAvailability{"ONLINE_AVAILABILITY", true};

  // Gameplay
  BoolPrefOption clubSelectionTipsEnabled{"SelectTipState", false};
  BoolPrefOption holeInfoEnabled{"HOLEINFO", true};
  CustomEquipmentOption customizeEquipmentOption;
  BoolPrefOption shotDisplayEnabled{"SHOTDISPLAYENABLED", true};
  // The setting is inverted: while the player sees this as on, false is stored under the key.
  InvertedBoolPrefOption holeInOneChallengesEnabled{"SHOW_HIO_CHALLENGES", true};
  BoolPrefOption ruvizuDidEnabled{"RUVIZUDID", true};
  BoolPrefOption doraVezEnabled{"DORAVEZ", true};
  BoolPrefOption puttingPowerEnabled{"PUTTINGPOWER", true};
  BoolPrefOption approachGridEnabled{"SHOW_APPROACH_GRID", true};
  EnumPrefOption<GridDotSpeed> puttGridDotSpeed{"PUTT_GRID_SPEED", GridDotSpeed::Standard};
  BoolPrefOption slowMeterEnabled{"SLOWMETEROPTION", true};
  // Despite its key, this holds the number of a SwingMeterOption, not a flag.
  EnumPrefOption<SwingMeterOption> swingMeterOption{"SWINGMETERLEFT", SwingMeterOption::Right};
  EnumPrefOption<Unit> unitMeasurement{"UNITMEASUREMENT", Unit::Standard};
  CCPassOption ccPassOption;

  // Swing devices. Both handedness options share one setting, which is 1 for left-handed players.
  SwingDeviceOption skyTrakOptIn{SwingDeviceType::SkyTrak, phigolfOptIn};
  InvertedBoolPrefOption skyTrakLeftHanded{"HANDEDNESS", true};  // true: right-handed, whatever the name says
  // The two opt-ins refer to each other. `skyTrakOptIn` is constructed first, so its constructor
  // must not use this one yet.
  SwingDeviceOption phigolfOptIn{SwingDeviceType::Phigolf, skyTrakOptIn};
  // Setting one handedness option changes what both return, but raises only its own `onChange`.
  InvertedBoolPrefOption phigolfLeftHanded{"HANDEDNESS", true};
  BoolPrefOption phigolfAvatarEnabled;
  BoolPrefOption phigolfUseRealClub;
  BoolPrefOption phigolfAutoPuttEnabled;

  // Sound
  BoolPrefOption musicEnabled{"MUSICENABLED", true};
  // Half volume on desktop, full elsewhere.
  FloatPrefOption masterVolume;
  FloatPrefOption musicVolume{"VOLUME", 1};
  FloatPrefOption commentaryVolume{"COMVOLUME", 1};
  SFXVolumeOption soundEffectsVolume{"SFX_VOLUME", 1};
  VibrationOption vibrationEnabled{"VIBRATESTATE", true};

  // Display
  LanguageOption language;
  ShadowsOption shadowsEnabled{"SHADOWS", true};
  ResolutionOption screenResolution;
  EnumPrefOption<PictureQualityOption> pictureQuality{"PICTURE_QUALITY", PictureQualityOption::Standard};
  BoolPrefOption fullscreen;

  // Options not listed, such as the language, `fullscreen` and the swing devices, keep their
  // values.
  const std::vector<Option*> resetOptions;  // reset by "restore defaults", in this order
};
}  // namespace OptionsLogic
