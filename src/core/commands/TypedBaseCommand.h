#pragma once
#include "core/commands/BaseCommand.h"

// What a command class T derives from, to be made by `T::Create(parent)`. Without a parent it goes directly under the
// command root. A class may add a `Create` of its own that calls this one and sets fields.
template <class T>
class TypedBaseCommand : public BaseCommand {
 public:
  static Ref<T> Create(BaseCommand* parent) { return CreateAs<T>(parent); }
};
