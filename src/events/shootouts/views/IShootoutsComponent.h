#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

struct ShootoutsComponentVisitor;
struct ShootoutsNavSession;

// Part of a screen that shows shootout data. Missing data is reported to the visitor.
class IShootoutsComponent : public TemplateParts {
 public:
  virtual void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) = 0;
};

// Card that is initialised again whenever the shootout has changed.
class IShootoutsMainMenuDisplay {
 public:
  virtual ~IShootoutsMainMenuDisplay() = default;
  virtual void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session,
                    bool buttonsEnabled) = 0;
  virtual Ref<ClickListener> CreateClickListener() = 0;
};
