#pragma once
#include <vector>

#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

// Lists the active boosts with their remaining time or uses: power-ups, the sponsor, better gear.
class BoostRemainingTimePanel final : public BasePanel {
 public:
  Event<void()> OnDisplayBoostClose;  // however it was closed

  static bool HasEntries();
  void Init();

 private:
  struct Boost;
  static std::vector<Boost> FindBoosts();

  class Entry final : public TemplateParts {
   public:
    void Show(const Boost& boost);

   private:
    void ShowState(const std::string& text);  // replaces the timer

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
