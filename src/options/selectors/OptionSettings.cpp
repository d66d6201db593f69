/*
 * Fills the tiles of the options screen: each function takes a tile, pairs it with one stored
 * option and describes how its values look. The helpers build that description from string keys
 * and sprite names, and the tile's `Init` receives it together with the option. The order of the
 * selections is the link between pictures and values, so it must not be changed on its own. Tiles
 * that belong to a device also get a header colour, and some are visible only if the device is
 * switched on.
 */
#include "options/selectors/OptionSettings.h"

#include "core/strings/StringTable.h"
#include "options/selectors/OptionSelector.h"
#include "shop/catalogue/PassItem.h"
#include "state/options/OptionsLogic.h"
#include "ui/look/ColorLogic.h"

namespace OptionSettings {
using OptionsLogic::GreyScaleAtlas;
using OptionsLogic::HDOptionsAtlas;
using OptionsLogic::Options;
using OptionsLogic::TabletAtlas02;

// The text is looked up when a tile is created and stored as a plain string. After a change of
// language, the tile must be created again to show new texts.
static std::string Text(const char* key) { return StringTable::GetExpandedString(key); }
// Starts a description without selections. The fade stays on by default, and there is no price or
// header colour unless the caller adds them.
static OptionSetting Titled(const char* headerKey) {
  OptionSetting setting;
  setting.header = Text(headerKey);
  return setting;
}

// One picture for both values: grey while it is off.
static OptionSetting OnOff(const char* headerKey, const char* sprite) {
  OptionSetting setting = Titled(headerKey);
  // "Off" comes first, as selections follow the order of the values and false precedes true. Both
  // use the same sprite name, so the sprite must exist in both atlases.
  setting.CreateSelection(GreyScaleAtlas, sprite, Text("Generic.Off"));
  setting.CreateSelection(HDOptionsAtlas, sprite, Text("Generic.On"));
  return setting;
}
// The picture and the text key of one value. Both pointers are only read while `Choice` runs,
// which copies them into strings.
struct Face {
  const char *sprite, *textKey;
};
// For options without an "off" value: no icon is dimmed.
static OptionSetting Choice(const char* headerKey, std::initializer_list<Face> faces) {
  OptionSetting setting = Titled(headerKey);
  // The fade is meant for an "off" state. Here each value is a choice of its own, and dimming the
  // first would make it look disabled.
  setting.hasFadeTween = false;
  // The selections keep the order of the list, so callers must write the faces in the order of the
  // option's values.
  for (const Face& face : faces) setting.CreateSelection(HDOptionsAtlas, face.sprite, Text(face.textKey));
  return setting;
}

// The plain switches below follow this pattern: an option, a title key and one sprite. To add
// another, only these three change.
void CreateMusicOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().musicEnabled, OnOff("CC_OptionsPanel.Music", "options_audio_on"));
}
void CreateVibrationOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().vibrationEnabled, OnOff("CC_OptionsPanel.Vibration", "options_vibrate"));
}
void CreateChatOptions(OptionSelectorBoolean& tile) {
  tile.Init(Options().chatEnabled, OnOff("Generic.Chat", "options_chat"));
}
void CreateHoleInfoOptions(OptionSelectorBoolean& tile) {
  tile.Init(Options().holeInfoEnabled, OnOff("Generic.HoleInfo", "options_hole_info"));
}
void CreateCustomEquipmentOption(OptionSelectorBoolean& tile) {
  // The option is a boolean, but neither value means "off", so this uses `Choice` to keep both
  // icons bright.
  tile.Init(Options().customizeEquipmentOption,
            Choice("Generic.CustomizeEquipment", {{"options_equipment_normal", "skytrak.normal"},
                                                  {"options_equipment_Advanced", "Generic.Advanced"}}));
}
void CreateShotDisplayOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().shotDisplayEnabled, OnOff("CC_OptionsPanel.ShotData", "options_teeshot_datapanel"));
}
void CreateHIOChallengeOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().holeInOneChallengesEnabled, OnOff("CC_OptionsPanel.HIOChallenges", "options_hole_in_one"));
}
void CreateOnlineAvailabilityOption(OptionSelectorBoolean& tile) {
  OptionSetting setting = Titled("CC_OptionsPanel.VisibleToFriends");
  // Both values show the same sprite from the same atlas. The fade, left on here, is what sets the
  // hidden state apart, besides the text.
  setting.CreateSelection(TabletAtlas02, "options_user_online", Text("Availability.Hidden"));
  setting.CreateSelection(TabletAtlas02, "options_user_online", Text("Availability.Online"));
  tile.Init(Options().onlineAvailability, std::move(setting));
}
void CreateDoraVezOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().doraVezEnabled, OnOff("CC_OptionsPanel.DoraVez", "options_shot_pal"));
}
void CreateRuvizuDidOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().ruvizuDidEnabled, OnOff("CC_OptionsPanel.RuvizuDid", "options_putter_pal"));
}
void CreatePuttPowerOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().puttingPowerEnabled, OnOff("CC_OptionsPanel.PuttingPowerTip", "options_putting_power_tip"));
}
void CreateApproachGridOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().approachGridEnabled, OnOff("CC_OptionsPanel.ApproachGrid", "options_grid"));
}
void CreateShadowOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().shadowsEnabled, OnOff("CC_OptionsPanel.Shadows", "options_shadows"));
}
void CreateSlowMeterOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().slowMeterEnabled, OnOff("CC_OptionsPanel.SlowMeterBoost", "options_slow_meter_boost"));
}

void CreateUnitOption(OptionSelectorEnum& tile) {
  OptionSetting setting = Titled("unit.Mode.Measurement");
  // The empty atlas makes the second argument a short text that is shown in place of an icon. The
  // third is the description, as elsewhere.
  setting.CreateSelection({}, Text("unit.Mode.Standard.Info"), Text("unit.Mode.Standard"));
  setting.CreateSelection({}, Text("unit.Mode.Metric.Info"), Text("unit.Mode.Metric"));
  tile.Init(Options().unitMeasurement, std::move(setting));
}
void CreateCCPassOption(OptionSelectorEnum& tile) {
  // Three values, so the order of the faces has to match the order of the option's enum: none, use
  // only, buy and use.
  OptionSetting setting =
      Choice("CC_OptionsPanel.AutomaticPassUse", {{"options_cc_pass_off", "Generic.None"},
                                                  {"options_cc_pass_use", "CC_OptionsPanel.CCPassUseOnly"},
                                                  {"options_cc_pass_use_buy", "CC_OptionsPanel.CCPassBuyAndUse"}});
  // Read once, when the tile is created. A later change of the price needs a new call.
  setting.price = ZazUrazLogic::GetPassPrice();
  tile.Init(Options().ccPassOption, std::move(setting));
}
void CreateSwingMeterOption(OptionSelectorEnum& tile) {
  // "None" comes last here, unlike in the pass option, where it is first. The order follows the
  // enum, not a common scheme.
  tile.Init(Options().swingMeterOption,
            Choice("CC_OptionsPanel.SwingControls", {{"options_swing_controls_right", "CC_OptionsPanel.RightSide"},
                                                     {"options_swing_controls_left", "CC_OptionsPanel.LeftSide"},
                                                     {"options_swing_controls_hidden", "Generic.None"}}));
}
// Only a title is given, without selections. The same goes for the screen resolution below.
void CreateLanguageOption(OptionSelectorLanguage& tile) { tile.Init(Options().language, Titled("Generic.Language")); }
void CreateScreenResolutionOption(OptionSelectorScreenResolution& tile) {
  tile.Init(Options().screenResolution, Titled("CC_OptionsPanel.Resolution"));
}
void CreateFullscreenOption(OptionSelectorFullscreen& tile) {
  // Described like a plain switch, but bound to its own type of tile.
  tile.Init(Options().fullscreen, OnOff("Desktop.Fullscreen", "options_fullscreen"));
}

static void InitDevice(OptionSelectorBoolean& tile, BoolOption& option, OptionSetting setting) {
  // Added here rather than in the helpers, since `Choice` and `OnOff` also serve tiles without a
  // header colour. The setting is taken by value, so it can be changed and then moved on.
  setting.headerColor = ColorLogic::PhigolfOptionsHeader;
  tile.Init(option, std::move(setting));
}
// Like `OnOff`, but both states take the sprite from one atlas, so there is no grey version and
// the fade alone marks the "off" state.
static OptionSetting Device(const char* headerKey, const char* sprite) {
  OptionSetting setting = Titled(headerKey);
  setting.CreateSelection(TabletAtlas02, sprite, Text("Generic.Off"));
  setting.CreateSelection(TabletAtlas02, sprite, Text("Generic.On"));
  return setting;
}
// Shared by the handedness tiles of both devices. It goes through `Choice`, so neither hand is
// dimmed.
static OptionSetting Hand(const char* headerKey) {
  return Choice(headerKey, {{"options_hand_lefty", "Generic.Left"}, {"options_hand_righty", "Generic.Right"}});
}

void CreateSkyTrakOption(OptionSelectorBoolean& tile) {
  tile.Init(Options().skyTrakOptIn, Device("CC_OptionsPanel.SkyTrak", "device_skytrak"));
}
void SkyTrakHandednessOption(OptionSelectorBoolean& tile) {
  InitDevice(tile, Options().skyTrakLeftHanded, Hand("CC_OptionsPanel.SkyTrakHandedness"));
  // The opt-in is read once, at this point. Nothing here follows later changes, so whoever
  // switches the device on or off must update this tile's visibility. The tile is set up even if
  // it stays hidden, so showing it later needs no further setup.
  tile.SetVisible(Options().skyTrakOptIn.Get());
}
void CreatePhiZuzuOption(OptionSelectorBoolean& tile) {
  // This is the opt-in that the remaining tiles depend on, so it has no visibility check of its
  // own.
  InitDevice(tile, Options().phigolfOptIn, Device("CC_OptionsPanel.Phigolf", "phigolf_device"));
}
void PhiZuzuHandednessOption(OptionSelectorBoolean& tile) {
  InitDevice(tile, Options().phigolfLeftHanded, Hand("CC_OptionsPanel.PhigolfHandedness"));
  tile.SetVisible(Options().phigolfOptIn.Get());
}
void CreatePhiZuzuClubOption(OptionSelectorBoolean& tile) {
  // Two kinds of club rather than on and off, hence `Choice`.
  InitDevice(
      tile, Options().phigolfUseRealClub,
      Choice("CC_OptionsPanel.PhigolfClubOptions", {{"options_phigolf_practice", "CC_OptionsPanel.PhigolfPracticeClub"},
                                                    {"options_phigolf_real_club", "CC_OptionsPanel.PhigolfRealClub"}}));
  tile.SetVisible(Options().phigolfOptIn.Get());
}
void CreatePhiZuzuAvatarOption(OptionSelectorBoolean& tile) {
  InitDevice(tile, Options().phigolfAvatarEnabled, OnOff("CC_OptionsPanel.PhigolfAvatar", "options_shadows"));
  tile.SetVisible(Options().phigolfOptIn.Get());
}
void CreatePhiZuzuAutoPuttOption(OptionSelectorBoolean& tile) {
  InitDevice(tile, Options().phigolfAutoPuttEnabled,
             OnOff("CC_OptionsPanel.PhigolfAutoPutt", "options_phigolf_autoput_on"));
  // Comes after the setup, as in the other dependent tiles, and uses the device's opt-in rather
  // than this tile's own option. Auto putt that is switched off still shows its tile.
  tile.SetVisible(Options().phigolfOptIn.Get());
}
}  // namespace OptionSettings
