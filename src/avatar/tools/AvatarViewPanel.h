/*
 * Declares the panel with the viewer's choices and its buttons, slider and loader. The controller
 * creates and owns the panel, then makes itself known through SetAvatarViewController; until that
 * call, the panel can't load its options or build a figure.
 */
#pragma once
#include "avatar/tools/AvatarViewData.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Slider.h"
#include "ui/BasePanel.h"

class AvatarViewerController;
class CountrySelectionPanel;

// The controls of the avatar viewer. The button "Button_X" opens the list "Selector_X".
class AvatarViewPanel final : public BasePanel {
 public:
  AvatarViewData avatarViewData;
  // Public because the controller moves it back to the middle when the view is reset.
  Part<Slider> camSlider{this, "camSlider"};

  void SetAvatarViewController(AvatarViewerController* controller) { avatarViewController = controller; }
  void OnRefresh(GameObject* button);  // shows the figure with the current choices
  bool LoadCustomConfig();             // false until the configuration is loaded
  // Also disables the selection and animation buttons for as long as the loader shows.
  void DisplayLoader(bool show);

 private:
  void Created() override;
  void InitUI();
  void ShowChoices();
  void EnableSelectionButtons(bool enable);

  // Null if the subject is the animation state, which has no list.
  AvatarViewData::List* ListOf(std::string_view subject);
  std::vector<std::string> OptionsOf(std::string_view subject);
  void OpenSelector(GameObject* button);
  void OnSelection(const std::string& selector, const std::string& text, bool hasChanged);
  void OnRecord(GameObject*);

  Part<GameObject> loader{this, "loader"};
  Part<Button> refreshButton{this, "refreshButton"}, animateButton{this, "animateButton"};
  Part<Button> recordButton{this, "recordButton"};
  Part<Label> recordLabel{this, "recordLabel"};
  PartList<Button> selectionButtons{this, "selectionButtons"};
  Value<Color> recordingButtonColor{this, "recordingButtonColor", {}}, normalButtonColor{this, "normalButtonColor", {}};

  // Weak, since the controller holds the panel by a Ref and two strong references would keep each
  // other alive.
  Weak<AvatarViewerController> avatarViewController;
  Ref<CountrySelectionPanel> currentSelection;
  bool isRecording = false;
};

Ref<AvatarViewPanel> CreateAvatarViewPanel();
