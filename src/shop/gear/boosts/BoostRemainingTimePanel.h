#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

struct PowerUpItem;

// The player's power-ups with the time that each has left.
class BoostRemainingTimePanel final : public BasePanel {
 public:
  Event<void()> OnDisplayBoostClose;  // however it was closed

  void Init();

 private:
  class Entry final : public TemplateParts {
   public:
    void Show(const PowerUpItem& item);

   private:
    void ShowState(const std::string& text);  // in place of a time

    Part<GUIStreamedTexture> image{this, "image"};
    Part<Label> nameLabel{this, "nameLabel"};
    Part<TimerLabel> timer{this, "timer"};
    Part<Label> state{this, "state"};
  };

  void Destroyed() override { OnDisplayBoostClose.Raise(); }

  Part<Button> closeButton{this, "closeButton"};
  Part<GameObject> timerOptions{this, "timerOptions"};
  Part<Entry> entryPrefab{this, "entryPrefab"};
};

Ref<BoostRemainingTimePanel> CreateBoostRemainingTimePanel();
