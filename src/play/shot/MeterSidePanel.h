#pragma once
#include "ui/BasePanel.h"

// A panel whose content is on the side of the swing meter, or across from it, and moves when the player changes that
// option. The template needs a place on each side.
class MeterSidePanel : public BasePanel {
 protected:
  enum class Side { WithTheMeter, Across };
  explicit MeterSidePanel(Side side) : side(side) {}
  void Created() override;

  Part<GameObject> content{this, "content"};

 private:
  void Place(bool isMeterOnTheRight);

  Part<GameObject> leftSide{this, "leftSide"};
  Part<GameObject> rightSide{this, "rightSide"};
  const Side side;
};
