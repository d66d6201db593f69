#include "options/display/ScreenResolutionDialogPanel.h"

#include "engine/data/Format.h"

PANEL(CreateScreenResolutionDialogPanel, ScreenResolutionDialogPanel, "Desktop/ScreenResolutionDialogPanel", BaseWidth)

void ResolutionEntry::Init(const ScreenResolutionLogic::Resolution& shown) {
  resolution = shown;
  resolutionLabel->SetText(Format("{0}x{1}", {shown.width, shown.height}));
}

void ScreenResolutionDialogPanel::Created() {
  fullscreenToggle->onChange.Add(this, &ScreenResolutionDialogPanel::FillList);
  FillList(fullscreenToggle);
}
void ScreenResolutionDialogPanel::FillList(Toggle* fullscreen) {
  for (const auto& entry : entries) entry->gameObject->Destroy();
  entries.clear();
  for (const auto& resolution : ScreenResolutionLogic::AllFumResolutions()) {
    if (!ScreenResolutionLogic::IsAllowedScreenResolution(resolution, fullscreen->Value())) continue;
    entries.push_back(Instantiate(resolutionEntryPrefab, resolutionsGrid->gameObject));
    entries.back()->Init(resolution);
  }
  if (!entries.empty()) entries.front()->gameObject->Find<Toggle>()->Set(true);
  StartRoutine(RepositionScrollView(resolutionsScrollView, {0, 0}));
}
const ResolutionEntry* ScreenResolutionDialogPanel::SelectedEntry() const {
  for (const auto& entry : entries) {
    if (entry->gameObject->Find<Toggle>()->Value()) return entry;
  }
  return nullptr;
}
