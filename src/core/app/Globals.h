#pragma once
#include "engine/object/GameObject.h"

// The object "_Globals" of the first scene, under which the services of the whole run live.
GameObject* Globals();

// A service on an object of its own, named after its class.
template <class T>
Ref<T> AddService() {
  const Ref<GameObject> object = GameObject::Create("", Globals());
  return object->AddPrepared<T>([&](T& service) { object->name = ClassName(service); });
}
