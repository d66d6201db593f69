/*
 * Declares one setup function per option; each takes a selector by reference and fills it in
 * place. Many options come as two overloads under one name: passing a tile picks one that changes
 * the option, passing an `OptionSelectorSimpleEntry` picks one that only prepares a choice for the
 * screen to read back. Music, vibration and the swing devices exist for tiles alone, while putt
 * grid speed and picture quality exist for rows alone.
 */
#pragma once

// Forward declarations are enough here, because the functions take references. A caller that
// creates or uses a selector must include the header of its class.
class OptionSelectorBoolean;
class OptionSelectorEnum;
class OptionSelectorFullscreen;
class OptionSelectorLanguage;
class OptionSelectorScreenResolution;
class OptionSelectorSimpleEntry;

// Fills the tiles and rows of the settings screens. Each option has its own function.
namespace OptionSettings {
// Tiles, which change their option
void CreateMusicOption(OptionSelectorBoolean& tile);
void CreateVibrationOption(OptionSelectorBoolean& tile);
void CreateChatOptions(OptionSelectorBoolean& tile);
void CreateHoleInfoOptions(OptionSelectorBoolean& tile);
void CreateCustomEquipmentOption(OptionSelectorBoolean& tile);
void CreateShotDisplayOption(OptionSelectorBoolean& tile);
void CreateHIOChallengeOption(OptionSelectorBoolean& tile);
void CreateOnlineAvailabilityOption(OptionSelectorBoolean& tile);
void CreateDoraVezOption(OptionSelectorBoolean& tile);
void CreateRuvizuDidOption(OptionSelectorBoolean& tile);
void CreatePuttPowerOption(OptionSelectorBoolean& tile);
void CreateApproachGridOption(OptionSelectorBoolean& tile);
void CreateShadowOption(OptionSelectorBoolean& tile);
void CreateSlowMeterOption(OptionSelectorBoolean& tile);
// An option with named values takes an enum tile. Passing a boolean tile to one of these does not
// compile, so the kind of option and the kind of selector cannot get mixed up.
void CreateUnitOption(OptionSelectorEnum& tile);
void CreateCCPassOption(OptionSelectorEnum& tile);
void CreateSwingMeterOption(OptionSelectorEnum& tile);
// Language, resolution and fullscreen each have a tile class of their own.
void CreateLanguageOption(OptionSelectorLanguage& tile);
void CreateScreenResolutionOption(OptionSelectorScreenResolution& tile);
void CreateFullscreenOption(OptionSelectorFullscreen& tile);

// Swing devices. A device's own options are visible only while the device is enabled.
void CreateSkyTrakOption(OptionSelectorBoolean& tile);
void SkyTrakHandednessOption(OptionSelectorBoolean& tile);
void CreatePhiZuzuOption(OptionSelectorBoolean& tile);
void PhiZuzuHandednessOption(OptionSelectorBoolean& tile);
void CreatePhiZuzuClubOption(OptionSelectorBoolean& tile);
void CreatePhiZuzuAvatarOption(OptionSelectorBoolean& tile);
void CreatePhiZuzuAutoPuttOption(OptionSelectorBoolean& tile);

// Rows of the desktop's screen, which only hold a choice
void CreateChatOptions(OptionSelectorSimpleEntry& row);
void CreateHoleInfoOptions(OptionSelectorSimpleEntry& row);
void CreateCustomEquipmentOption(OptionSelectorSimpleEntry& row);
void CreateShotDisplayOption(OptionSelectorSimpleEntry& row);
void CreateHIOChallengeOption(OptionSelectorSimpleEntry& row);
void CreateOnlineAvailabilityOption(OptionSelectorSimpleEntry& row);
void CreateDoraVezOption(OptionSelectorSimpleEntry& row);
void CreateRuvizuDidOption(OptionSelectorSimpleEntry& row);
void CreatePuttPowerOption(OptionSelectorSimpleEntry& row);
void CreateApproachGridOption(OptionSelectorSimpleEntry& row);
void CreateShadowOption(OptionSelectorSimpleEntry& row);
void CreateSlowMeterOption(OptionSelectorSimpleEntry& row);
void CreateUnitOption(OptionSelectorSimpleEntry& row);
void CreateCCPassOption(OptionSelectorSimpleEntry& row);
void CreateSwingMeterOption(OptionSelectorSimpleEntry& row);
// Has no overload for a tile, so it can only be offered on a screen made of rows.
void CreatePuttGridSpeedOption(OptionSelectorSimpleEntry& row);
void CreateLanguageOption(OptionSelectorSimpleEntry& row);
void CreatePictureQualityOption(OptionSelectorSimpleEntry& row);
void CreateScreenResolutionOption(OptionSelectorSimpleEntry& row);
void CreateFullscreenOption(OptionSelectorSimpleEntry& row);
}  // namespace OptionSettings
