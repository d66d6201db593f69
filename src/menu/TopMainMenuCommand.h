#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"

// The home of the client: runs the feature that each navigation target names.
class TopMainMenuCommand final : public TypedBaseCommand<TopMainMenuCommand> {
 public:
  static Ref<TopMainMenuCommand> Create(BaseCommand* parent, const DeepLinkPtr& /*startLink*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  void OnRun() override { NotBuilt("the main menu"); }
};
