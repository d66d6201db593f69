#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

// The dot of one tile under a row of tiles; a lock when the tile is locked.
class RoomDotEntry final : public TemplateParts {
 public:
  void Init(bool locked);
  void Focus(bool enabled);

 private:
  void ShowKind();

  Part<GameObject> lockSprite{this, "lockSprite"};
  Part<GameObject> dotSprite{this, "dotSprite"};
  Part<PlayTween> focusTween{this, "focusTween"};
  bool isLocked = false, focused = false;
};
