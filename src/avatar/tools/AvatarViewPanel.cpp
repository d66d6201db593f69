/*
 * Lets the user pick the parts of a figure and passes the choices to the viewer's controller. A
 * selection button opens a list named after its subject, OnSelection finds the subject again in
 * that name and updates avatarViewData, and OnRefresh sends the result to the controller. The
 * options are read late, by LoadCustomConfig, because the configuration is downloaded after the
 * panel is created. The animation state is the one choice kept in the controller instead of in
 * avatarViewData.
 */
#include "avatar/tools/AvatarViewPanel.h"

#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/tools/AvatarViewerController.h"
#include "core/logging/DebugUtils.h"
#include "options/language/CountrySelectionPanel.h"

PANEL(CreateAvatarViewPanel, AvatarViewPanel, "AvatarViewPanel", BaseWidth)

namespace {
using ViewedState = AvatarAnimationController::State;

// The names are the parts of the button names behind the underscore, and some differ from their
// slot: "Shoes" stands for Feet and "LG" for Gloves.
constexpr std::pair<std::string_view, WearableSlot> viewedSlots[] = {
    {"Skin", WearableSlot::Skin},   {"Head", WearableSlot::Head},           {"Hair", WearableSlot::Hair},
    {"Torso", WearableSlot::Torso}, {"Pants", WearableSlot::Pants},         {"Shoes", WearableSlot::Feet},
    {"Hat", WearableSlot::Hat},     {"HairColor", WearableSlot::HairColor}, {"LG", WearableSlot::Gloves}};

// "Button_Hat" and "Selector_Hat" both give "Hat". Without an underscore, find returns npos, npos
// + 1 wraps to 0, and the whole name is returned.
std::string SubjectOf(const std::string& objectName) { return objectName.substr(objectName.find('_') + 1); }
}  // namespace

void AvatarViewPanel::Created() {
  for (const auto& button : selectionButtons) button->onClick.Add(this, &AvatarViewPanel::OpenSelector);
  refreshButton->onClick.Add(this, &AvatarViewPanel::OnRefresh);
  recordButton->onClick.Add(this, &AvatarViewPanel::OnRecord);
  animateButton->onClick.Add(this, [this](GameObject*) {
    if (avatarViewController) avatarViewController->PlayAnimation();
  });
  camSlider->onChange.Add(this, [this](ProgressBar* slider) {
    if (avatarViewController) avatarViewController->OnCameraUpdate(slider->Value());
  });
  // There is nothing to choose from yet; InitUI enables the buttons once the options are read.
  EnableSelectionButtons(false);
}

void AvatarViewPanel::EnableSelectionButtons(bool enable) {
  for (const auto& button : selectionButtons) {
    // The gender button is left out, so it stays usable while a figure loads.
    if (SubjectOf(button->gameObject->name) != "Gender") button->SetEnabled(enable);
  }
  animateButton->SetEnabled(enable);
}
void AvatarViewPanel::DisplayLoader(bool show) {
  loader->SetActive(show);
  EnableSelectionButtons(!show);
}

bool AvatarViewPanel::LoadCustomConfig() {
  if (avatarViewData.customConfigLoaded) return true;
  // The controller is needed as well as the configuration, because InitUI writes the animation
  // state into it.
  if (!avatarViewController || !avatarViewData.LoadOptions()) return false;
  InitUI();
  return true;
}
void AvatarViewPanel::InitUI() {
  // Runs after each reading of the options, so a change of gender also sets the animation back to
  // the idle one.
  avatarViewController->animationState = ViewedState::Idle_Menu;
  ShowChoices();
  EnableSelectionButtons(true);
}

// Returns null for a subject without a list, which the callers take to mean the animation states.
// A slot that isn't in the map yet gets an empty list here.
AvatarViewData::List* AvatarViewPanel::ListOf(std::string_view subject) {
  for (const auto& [name, slot] : viewedSlots) {
    if (name == subject) return &avatarViewData.wearables[slot];
  }
  if (subject == "Gender") return &avatarViewData.gender;
  if (subject == "Hand") return &avatarViewData.hand;
  return subject == "Set" ? &avatarViewData.set : nullptr;
}
std::vector<std::string> AvatarViewPanel::OptionsOf(std::string_view subject) {
  if (const AvatarViewData::List* list = ListOf(subject)) return list->options;
  std::vector<std::string> states;
  for (const ViewedState state : AllOf<ViewedState>()) states.push_back(NameOf(state));
  return states;
}

void AvatarViewPanel::ShowChoices() {
  for (const auto& button : selectionButtons) {
    const AvatarViewData::List* list = ListOf(SubjectOf(button->gameObject->name));
    const std::string text = list ? list->Chosen() : NameOf(avatarViewController->animationState);
    if (!text.empty()) button->gameObject->FindInChildren<Label>()->SetText(text);
  }
}

void AvatarViewPanel::OpenSelector(GameObject* button) {
  if (!LoadCustomConfig()) return;
  const std::string subject = SubjectOf(button->name);
  const AvatarViewData::List* list = ListOf(subject);
  // Only one selector is open at a time, so opening another replaces it.
  if (currentSelection) currentSelection->Destroy();
  currentSelection = Own(CreateCountrySelectionPanel());
  // OnSelection gets this name back and learns from it which list to change.
  currentSelection->gameObject->name = "Selector_" + subject;
  currentSelection->onSelection.Add(this, &AvatarViewPanel::OnSelection);
  currentSelection->Init(OptionsOf(subject), list ? list->Chosen() : NameOf(avatarViewController->animationState));
}

// The figure only changes with the next refresh, and an animation state is only played by its button.
void AvatarViewPanel::OnSelection(const std::string& selector, const std::string& text, bool hasChanged) {
  const std::string subject = SubjectOf(selector);
  // Tested before hasChanged, so picking the current set again restores its wearables after single
  // items were changed.
  if (subject == "Set") {
    avatarViewData.ChooseSet(text);
  } else if (!hasChanged) {
    return;
  } else if (AvatarViewData::List* list = ListOf(subject)) {
    list->Choose(text);
    // Makes the next LoadCustomConfig read the wearables for the new gender. The gender itself
    // survives, because Replace keeps the index.
    if (subject == "Gender") avatarViewData.customConfigLoaded = false;
  } else {
    // A text that names no state falls back to the idle animation.
    avatarViewController->animationState = FindEnum<ViewedState>(text).value_or(ViewedState::Idle_Menu);
  }
  ShowChoices();
}

void AvatarViewPanel::OnRefresh(GameObject*) {
  if (!LoadCustomConfig()) return;
  avatarViewController->Refresh(avatarViewData.gender.Chosen(), avatarViewData.hand.Chosen(),
                                avatarViewData.GetSelectedItemList());
}

void AvatarViewPanel::OnRecord(GameObject*) {
  // Recording needs the figure's camera, so without a figure the button leaves isRecording as it
  // is.
  if (!avatarViewController || !*AvatarManager::avatarController) return DebugUtils::LogWarning("No avatar in scene");
  isRecording = !isRecording;
  if (isRecording) {
    avatarViewController->AttachFrameCapture();
    avatarViewController->PlayAnimation();
  } else {
    avatarViewController->RemoveFrameCapture();
    avatarViewController->StopAnimation();
  }
  recordButton->SetStateColor(Button::State::Normal, isRecording ? *normalButtonColor : *recordingButtonColor);
  recordLabel->SetText(isRecording ? "STOP" : "RECORD");
}
