#include "engine/object/Object.h"

Object::~Object() {
  life->destroyed = true;
  life->object = nullptr;
  LookAway(life);
}
