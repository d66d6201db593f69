#include "options/OptionRowsPanel.h"

#include "core/strings/StringTable.h"
#include "engine/device/Display.h"
#include "engine/ui/templates/Template.h"
#include "options/selectors/OptionSettings.h"
#include "ui/device/ScreenSize.h"

using OptionsLogic::Options;

OptionSelectorSimpleEntry* OptionRowsPanel::AddRow(const Part<GameObject>& grid, Fill fill, bool isFixed) {
  const auto row = Instantiate(rotaryPrefab, grid);
  rows.emplace_back(row->gameObject);
  fill(*row);
  if (isFixed) row->LockSettings(true);
  return row;
}
std::function<bool()> OptionRowsPanel::IsOn(const OptionSelectorSimpleEntry* row) {
  return [row, on = StringTable::GetString("Generic.On")] { return row->Selection() == on; };
}

void OptionRowsPanel::CreateVideoRows(bool isFixed) {
  auto* size = AddRow(videoGrid, OptionSettings::CreateScreenResolutionOption, isFixed);
  ScreenSize::onChange->Add(size, [size] { OptionSettings::CreateScreenResolutionOption(*size); });
  screenResolutionOption = size;
  isFullscreenChosen = IsOn(AddRow(videoGrid, OptionSettings::CreateFullscreenOption, isFixed));
  BindSwitch(Options().shadowsEnabled, AddRow(videoGrid, OptionSettings::CreateShadowOption));
}
void OptionRowsPanel::CreateVolumeRows() {
  const std::pair<FloatOption*, const char*> volumes[] = {
      {&Options().masterVolume, "CC_OptionsPanel.MasterVolume"},
      {&Options().musicVolume, "CC_OptionsPanel.MusicVolume"},
      {&Options().commentaryVolume, "CC_OptionsPanel.CommentaryVolume"},
      {&Options().soundEffectsVolume, "CC_OptionsPanel.SoundEffectVolume"}};
  for (const auto& [option, name] : volumes) {
    const auto row = Instantiate(sliderPrefab, audioGrid);
    rows.emplace_back(row->gameObject);
    row->Init(StringTable::GetString(name), option->Get());
    Bind<float>(*option, [slider = static_cast<OptionSelectorDesktopSlider*>(row)] { return slider->Value(); });
  }
}
void OptionRowsPanel::ClearRows() {
  for (const auto& row : rows) row->Destroy();
  rows.clear();
  bindings.clear();
}

int OptionRowsPanel::ResolutionIndex() const { return screenResolutionOption->CurrentIndex(); }
bool OptionRowsPanel::IsFullscreen() const { return isFullscreenChosen(); }
bool OptionRowsPanel::HasNewDisplay() const {
  return ResolutionIndex() != Options().screenResolution.Get() || IsFullscreen() != Display::IsFullScreen();
}
bool OptionRowsPanel::IsAnyRowDirty() const {
  return HasNewDisplay() || std::ranges::any_of(bindings, [](const Binding& one) { return one.isDirty(); });
}
void OptionRowsPanel::ApplyRows() const {
  for (const Binding& binding : bindings) binding.apply();
}
