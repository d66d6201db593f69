#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "state/game/PracticePuttingConfig.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The card of one practice green.
class PracticeGreenEntry final : public TemplateParts {
 public:
  void Init(const PracticePuttingConfig& config);

  const PracticeGreen* greenConfig = nullptr;  // null if the configuration doesn't have this green

 private:
  void Destroyed() override;

  Value<std::string> nameId{this, "nameId", ""};
  Part<Label> greenName{this, "greenName"};
  Part<Label> unlockLabel{this, "unlockLabel"};
  Part<GameObject> lockParent{this, "lockParent"};
  Part<GUIStreamedTexture> texture{this, "texture"};
};

// Lists the practice greens by difficulty, in the play menu and as a dialog during the game.
class PracticePuttingPanel final : public BasePanel {
 public:
  void Init(const PracticePuttingConfig& config);
  Ref<ClickListener> CreateClickListener() const;
  const PracticeGreen* GetGreenConfig(const std::string& buttonName) const;

 private:
  Part<Button> backButton{this, "backButton"};
  PartList<PracticeGreenEntry> groups{this, "groups"};
};
using PracticePuttingCoursePanel = PracticePuttingPanel;

Ref<PracticePuttingPanel> CreatePracticePuttingPanel();
Ref<PracticePuttingCoursePanel> CreatePracticePuttingCoursePanel();
