#pragma once
#include "ui/BasePanel.h"

// A panel whose content stands on the side of the swing meter, or across from it, and moves when the player changes
// that option. Its template has a place on either side, and the content in one of them.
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
