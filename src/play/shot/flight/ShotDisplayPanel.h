#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/BasePanel.h"

class ClickListener;
struct PlayerGameSession;
struct ShotData;
struct SwingMeterParameters;

// One figure of the shot display.
class ShotDisplayPanelDataEntry final : public TemplateParts {
 public:
  Part<Label> title{this, "title"};
  Part<Label> value{this, "value"};
};

// Shows the figures of the last shot, beside the HUD. The panel fades out for the swing, and the player can drag it.
class ShotDisplayPanel final : public BasePanel {
 public:
  // Distances in yards, power and spin in per cent.
  void UpdateLumivarDisplay(int carry, int roll, int power, int spin, int apex);
  void UpdatePhigolfDisplay(int total, const ShotData& swing);  // what a swing sensor measured
  void ClearData();

  void BeginShotSetup();
  void FadeIn();
  void FadeOut();
  void Reset();  // moves the panel back from where it was dragged
  void HideShotPanel(bool hide) { Hide(hide); }
  void ShrinkBackground();
  void ExpandBackground();
  void FadeArrowIn();
  void FadeArrowOut();
  void OffsetAnchorForChat();
  Ref<ClickListener> CreateClickListener() const;  // of the close button

  Part<Button> closeButton{this, "closeButton"};

 private:
  void Created() override;
  void Update() override;
  void AddRows();
  using Texts = std::vector<std::string>;
  void Show(std::function<Texts()> shot);
  void WriteFigures();
  void OnSwingMeterUpdate(int eventFlags);
  void OnPress(bool isPressed);
  void MakeWayForGolfer();
  bool CoversGolfer() const;
  Vector2 PointerPlace() const;

  Part<GameObject> root{this, "root"};
  Part<GameObject> entryTable{this, "entryTable"};
  Part<ShotDisplayPanelDataEntry> entryTemplate{this, "entryTemplate"};
  Part<GameObject> lumivarLogo{this, "lumivarLogo"};
  Part<GameObject> dragObject{this, "dragObject"};
  Part<TweenAlpha> alphaTween{this, "alphaTween"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<float> offsetChatEnabled{this, "offsetChatEnabled", 0};

  std::vector<Ref<ShotDisplayPanelDataEntry>> entryList;
  std::function<Texts()> figures;  // of the last shot, in the player's units; empty if there is none
  bool backgroundExpanded = true, isDragging = false, wasDragged = false;
  bool isAtAddress = false;  // shows the last shot while the next one is prepared
  bool isIn = false;         // faded in, even if currently hidden to show the avatar
  bool madeWay = false;
  Vector2 mousePosOffset{0};
};

Ref<ShotDisplayPanel> CreateShotDisplayPanel();
