/*
 * Fills the rows of the desktop's settings screen from the current options. A row gets two
 * parallel lists, the values to read back and the texts to show, plus the index of the current
 * choice; position n of one list belongs to position n of the other. `OnOff` and `Choice` build
 * these lists for switches and enumerations, and options with another order or source call
 * `row.Init` themselves. Nothing here writes an option. `Explain` adds a tooltip after the row has
 * been filled.
 */
#include "core/strings/EnumHelper.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/device/Display.h"
#include "options/display/ScreenResolutionLogic.h"
#include "options/selectors/OptionSelectorSimpleEntry.h"
#include "options/selectors/OptionSettings.h"
#include "services/ErrorTrackingManager.h"
#include "state/options/OptionsLogic.h"

// A row's values are what its screen reads back: the texts of on and off, or the names of an enumeration.
namespace OptionSettings {
using OptionsLogic::Options;
using Texts = std::vector<std::string>;

static std::string PlainText(const char* key) { return StringTable::GetString(key); }
// Keeps the order of the keys, which callers rely on: the position of a text is what ties it to
// its value.
static Texts TextsOf(std::initializer_list<const char*> keys) {
  Texts texts;
  for (const char* key : keys) texts.push_back(PlainText(key));
  return texts;
}
// The name and the tooltip are keys and are looked up, but the sprite's name is passed on as it
// is.
static void Explain(OptionSelectorSimpleEntry& row, const char* nameKey, const char* tooltipKey, const char* sprite) {
  row.InitTooltip(PlainText(nameKey), PlainText(tooltipKey), sprite);
}

// Index 0 is off and 1 is on. `shown` replaces only the visible texts and must then hold two, off
// first; the values read back stay those of `Generic.Off` and `Generic.On`.
static void OnOff(OptionSelectorSimpleEntry& row, const char* nameKey, const BoolOption& option, Texts shown = {}) {
  const Texts values = TextsOf({"Generic.Off", "Generic.On"});
  // Without special texts the values themselves are shown. The index must match the order of
  // `values`: an enabled option gives 1, which is the text of "Generic.On".
  row.Init(PlainText(nameKey), values, shown.empty() ? values : std::move(shown), -1, option.Get() ? 1 : 0);
}
// The values are the enumerators' names, so what is read back does not depend on the language.
// `shown` needs one text for each enumerator, in the order of `GetValues`; adding or moving an
// enumerator means changing the texts of its caller too.
template <NamedEnum E>
static void Choice(OptionSelectorSimpleEntry& row, const char* nameKey, const EnumOption<E>& option, Texts shown) {
  Texts names;
  for (const E value : EnumHelper::GetValues<E>()) names.push_back(NameOf(value));
  row.Init(PlainText(nameKey), std::move(names), std::move(shown), -1, EnumHelper::ToIndex(option.Get()));
}

void CreateChatOptions(OptionSelectorSimpleEntry& row) { OnOff(row, "Generic.Chat", Options().chatEnabled); }
void CreateHoleInfoOptions(OptionSelectorSimpleEntry& row) {
  OnOff(row, "Generic.HoleInfo", Options().holeInfoEnabled);
  Explain(row, "Generic.HoleInfo", "Tooltip.HoleInfo", "options_hole_info");
}
// Off is shown as the first of these texts and on as the second, while the values read back remain
// off and on.
void CreateCustomEquipmentOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "Generic.CustomizeEquipment", Options().customizeEquipmentOption,
        {StringTable::GetExpandedString("skytrak.normal"), StringTable::GetExpandedString("Generic.Advanced")});
}
void CreateShotDisplayOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.ShotData", Options().shotDisplayEnabled);
  Explain(row, "CC_OptionsPanel.ShotData", "Tooltip.ShotData", "options_teeshot_datapanel");
}
void CreateHIOChallengeOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.HIOChallenges", Options().holeInOneChallengesEnabled);
  Explain(row, "CC_OptionsPanel.HIOChallenges", "Tooltip.HIOChallenges", "options_hole_in_one");
}
// The values, the shown texts and the index are all turned round together. If the option is on,
// the index is 0, which shows `Availability.Online` and reads back as `Generic.On`. This is why
// `OnOff` cannot be used.
void CreateOnlineAvailabilityOption(OptionSelectorSimpleEntry& row) {  // "on" comes first here
  row.Init(PlainText("CC_OptionsPanel.VisibleToFriends"), TextsOf({"Generic.On", "Generic.Off"}),
           TextsOf({"Availability.Online", "Availability.Hidden"}), -1, Options().onlineAvailability.Get() ? 0 : 1);
}
void CreateDoraVezOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.DoraVez", Options().doraVezEnabled);
  Explain(row, "CC_OptionsPanel.DoraVez", "Tooltip.DoraVez", "options_shot_pal");
}
void CreateRuvizuDidOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.RuvizuDid", Options().ruvizuDidEnabled);
  Explain(row, "CC_OptionsPanel.RuvizuDid", "Tooltip.RuvizuDid", "options_putter_pal");
}
void CreatePuttPowerOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.PuttingPowerTip", Options().puttingPowerEnabled);
  Explain(row, "CC_OptionsPanel.PuttingPowerTip", "Tooltip.PuttingPowerTip", "options_putting_power_tip");
}
void CreateApproachGridOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.ApproachGrid", Options().approachGridEnabled);
  Explain(row, "CC_OptionsPanel.ApproachGrid", "Tooltip.ApproachGrid", "options_grid");
}
void CreateShadowOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.Shadows", Options().shadowsEnabled);
}
void CreateSlowMeterOption(OptionSelectorSimpleEntry& row) {
  OnOff(row, "CC_OptionsPanel.SlowMeterBoost", Options().slowMeterEnabled);
  Explain(row, "CC_OptionsPanel.SlowMeterBoost", "Tooltip.SlowMeterBoost", "options_slow_meter_boost");
}

// The texts follow the order of the enumeration, so swapping them would show the wrong unit for a
// choice.
void CreateUnitOption(OptionSelectorSimpleEntry& row) {
  Choice(row, "unit.Mode.Measurement", Options().unitMeasurement, TextsOf({"imperialUnits", "metricUnits"}));
}
void CreateCCPassOption(OptionSelectorSimpleEntry& row) {
  Choice(row, "CC_OptionsPanel.AutomaticPassUse", Options().ccPassOption,
         TextsOf({"Generic.None", "CC_OptionsPanel.CCPassUseOnly", "CC_OptionsPanel.CCPassBuyAndUse"}));
}
// The tooltip's sprite is the same whichever side is chosen.
void CreateSwingMeterOption(OptionSelectorSimpleEntry& row) {
  Choice(row, "CC_OptionsPanel.SwingControls", Options().swingMeterOption,
         TextsOf({"CC_OptionsPanel.RightSide", "CC_OptionsPanel.LeftSide", "Generic.None"}));
  Explain(row, "CC_OptionsPanel.SwingControls", "Tooltip.SwingControls", "options_swing_controls_right");
}
// The tooltip's sprite comes from a named atlas, so this calls the row directly instead of using
// `Explain`.
void CreatePuttGridSpeedOption(OptionSelectorSimpleEntry& row) {
  Choice(row, "DesktopSettings.puttGridSpeed", Options().puttGridDotSpeed,
         TextsOf({"greenSpeedStandard", "Generic.Classic"}));
  row.InitTooltipWithAtlas(PlainText("DesktopSettings.puttGridSpeed"), PlainText("Tooltip.PuttGridDotSpeed"),
                           "options_settings", OptionsLogic::TabletAtlas02);
}
// These two texts are passed on as they stand, without a lookup in the string table.
void CreatePictureQualityOption(OptionSelectorSimpleEntry& row) {
  Choice(row, "CC_OptionsPanel.Picture Quality", Options().pictureQuality, {"Standard", "High_2560_60"});
}
// Reads back the language's name, while the player sees the display text of that language. Both
// lists are filled in the same pass, so their positions agree.
void CreateLanguageOption(OptionSelectorSimpleEntry& row) {
  Texts names, shown;
  int current = -1;
  for (const LanguageId language : LocalizationLogic::AllLanguages()) {
    // Taken before the push, so the size is the index this language is about to get: for the third
    // language it is 2.
    if (language == LocalizationLogic::languageId()) current = int(names.size());
    names.push_back(NameOf(language));
    shown.push_back(LocalizationLogic::GetLanguageDisplay(language));
  }
  // `current` is still -1 here if the language in use is not among those listed.
  ErrorTrackingManager::BreadCrumbAssert(current >= 0, "OptionSettings::CreateLanguageOption",
                                         "defaultOption is out of range: " + std::to_string(current));
  row.Init(PlainText("Generic.Language"), std::move(names), std::move(shown), -1, current);
}

// The values are positions in `AllFumResolutions` written as text, so whoever reads the row must
// use the same list in the same order. The current choice comes from the size of the screen, not
// from a stored option.
void CreateScreenResolutionOption(OptionSelectorSimpleEntry& row) {
  Texts indices, shown;
  for (const auto& resolution : ScreenResolutionLogic::AllFumResolutions()) {
    // The size before the push is the new entry's own position: "0", then "1", and so on.
    indices.push_back(std::to_string(indices.size()));
    shown.push_back(Format("{0}x{1}", {resolution.width, resolution.height}));
  }
  row.Init(PlainText("CC_OptionsPanel.Resolution"), std::move(indices), std::move(shown), -1,
           ScreenResolutionLogic::GetResolutionIndexFromScreenSize());
}
// Asks the display for its present state instead of an option. The shown texts name the two modes,
// but the values read back are those of off and on.
void CreateFullscreenOption(OptionSelectorSimpleEntry& row) {
  row.Init(PlainText("CC_OptionsPanel.DisplayMode"), TextsOf({"Generic.Off", "Generic.On"}),
           TextsOf({"Desktop.Window", "Desktop.Fullscreen"}), -1, Display::IsFullScreen() ? 1 : 0);
}
}  // namespace OptionSettings
