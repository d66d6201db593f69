#pragma once
#include "core/commands/BaseCommand.h"

// Base of a command class T, which is created by `T::Create(parent)`; with a null parent, directly under the command
// root. A class may add its own `Create` that calls this one and sets fields.
template <class T>
class TypedBaseCommand : public BaseCommand {
 public:
  static Ref<T> Create(BaseCommand* parent) { return CreateAs<T>(parent); }
};
