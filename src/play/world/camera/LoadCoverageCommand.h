#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "play/world/CoverageDef.h"

class CoverageLoader;

// Brings a view into the cache, with the usual retries and dialog, and shows it if asked to.
class LoadCoverageCommand final : public TypedBaseCommand<LoadCoverageCommand> {
 public:
  enum class Flags { None, Activate };
  static Ref<LoadCoverageCommand> Create(BaseCommand* parent, const CoverageDef& coverageDef, Flags flags);

  Importance importance = Importance::Needed;
  bool isDeclined = false;  // it didn't come, and the player goes on without it

 private:
  Routine RunInternal() override;
  void ActivateIfAsked(CoverageLoader* loader) const;

  CoverageDef coverageDef;
  Flags flags = Flags::None;
  Ref<CoverageLoader> downloaded;
};
