#include "engine/ui/touch/PointerEvents.h"

PointerEvents* PointerEvents::Of(GameObject* object) {
  PointerEvents* events = object->Find<PointerEvents>();
  return events ? events : object->Add<PointerEvents>();
}
