#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "options/ServerOptions.h"

class Request;

// Keeps all options on this device, then tells the server of those that it keeps: what a settings screen has changed,
// and what it hasn't heard of earlier.
class SaveOptionsCommand final : public TypedBaseCommand<SaveOptionsCommand> {
 public:
  static Ref<SaveOptionsCommand> Create(BaseCommand* parent, const ServerOptions::Values& before);
  static void SendUnsent();  // behind the screens

  bool needsAids = true;  // without them the rest isn't sent, either
  bool isQuiet = false;   // what fails is told to nobody, and goes along the next time
  bool hasFailed = false;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> SaveAids();
  RoutineOf<bool> SaveLanguage();
  Routine SavePreferences();
  RoutineOf<bool> Tell(Ref<Request> request, std::vector<ServerOptions::Option> options);

  ServerOptions::Values before{};
};
