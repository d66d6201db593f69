#pragma once
#include <string>

#include "engine/object/Component.h"

class BaseCommand;
class MinimapCommand;
class PreviewShotCommand;
class PuttViewCommand;
class SetupShotPanel;

// Aids for reading a green: a preview of the putt, a model of the green, and the dots of its grid.
class GreenAids final : public Component {
 public:
  void Begin(BaseCommand* command, SetupShotPanel* shownOn, MinimapCommand* map);
  void HandleClick(const std::string& name);
  void DropPreview();

  // Called when another screen opens in front and closes again. The model of the green doesn't return.
  void Suspend();
  void Resume();

 private:
  Routine PreviewPutt();
  void ToggleGreenView();
  void TogglePips(const std::string& pressed);

  Weak<BaseCommand> parent;
  Weak<SetupShotPanel> panel;
  Weak<MinimapCommand> minimapCommand;
  Ref<PreviewShotCommand> previewShotCommand;
  Ref<PuttViewCommand> previewPuttCommand;
};
