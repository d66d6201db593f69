#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"

// Tells the player that the server is full, and when the client asks again.
class QueuingPanel final : public BasePanel {
 public:
  void ShowTime(double seconds);

 private:
  void Created() override;

  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> descriptionLabel{this, "descriptionLabel"};
  Part<Label> timeLabel{this, "timeLabel"};
  Part<Label> unitsLabel{this, "unitsLabel"};
};

Ref<QueuingPanel> CreateQueuingPanel();
