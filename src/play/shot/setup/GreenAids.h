#pragma once
#include <string>

#include "engine/object/Component.h"

class BaseCommand;
class MinimapCommand;
class PreviewShotCommand;
class PuttViewCommand;
class SetupShotPanel;

// What helps to read a green before a putt: a preview of the putt, the green as a model, and the dots of its grid.
class GreenAids final : public Component {
 public:
  void Begin(BaseCommand* command, SetupShotPanel* shownOn, MinimapCommand* map);
  void HandleClick(const std::string& name);
  void DropPreview();

  // Another screen comes in front and goes. The green's model doesn't wait for that.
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
