#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "options/ServerOptions.h"

class Request;

// Saves all options on this device, then sends the server those that it stores: options changed in a settings screen,
// and earlier changes that it hasn't received.
class SaveOptionsCommand final : public TypedBaseCommand<SaveOptionsCommand> {
 public:
  static Ref<SaveOptionsCommand> Create(BaseCommand* parent, const ServerOptions::Values& before);
  static void SendUnsent();  // in the background

  bool needsAids = true;  // if the shot aids can't be saved, send nothing else
  bool isQuiet = false;   // shows neither progress nor errors
  bool hasFailed = false;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> SaveAids();
  RoutineOf<bool> SaveLanguage();
  Routine SavePreferences();
  RoutineOf<bool> Tell(Ref<Request> request, std::vector<ServerOptions::Option> options);

  ServerOptions::Values before{};
};
