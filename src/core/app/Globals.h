#pragma once
#include "engine/object/GameObject.h"

// The object "_Globals" of the first scene, the parent of all services that live as long as the program.
GameObject* Globals();

// Creates a service on an object of its own, named after its class.
template <class T>
Ref<T> AddService() {
  const Ref<GameObject> object = GameObject::Create("", Globals());
  return object->AddPrepared<T>([&](T& service) { object->name = ClassName(service); });
}
