#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

struct ShootoutsComponentVisitor;
struct ShootoutsNavSession;

// A part of a screen that shows something of the shootout. When it can't, it tells the visitor.
class IShootoutsComponent : public TemplateParts {
 public:
  virtual void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) = 0;
};

// A card that is filled anew whenever the shootout has moved on.
class IShootoutsMainMenuDisplay {
 public:
  virtual ~IShootoutsMainMenuDisplay() = default;
  virtual void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session,
                    bool buttonsEnabled) = 0;
  virtual Ref<ClickListener> CreateClickListener() = 0;
};
