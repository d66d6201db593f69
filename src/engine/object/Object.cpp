/*
 * Marks the life record destroyed before giving up the object's own look.
 */
#include "engine/object/Object.h"

#include <stdexcept>

Object::~Object() {
  life->destroyed = true;
  life->object = nullptr;
  LookAway(life);
}

void ThrowNullReference() { throw std::logic_error("something was used that isn't there"); }
