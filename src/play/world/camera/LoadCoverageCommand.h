#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "play/world/CoverageDef.h"

class CoverageLoader;

// Loads a view into the cache, with the usual retries and error dialog, and shows it if `Flags::Activate` is set.
class LoadCoverageCommand final : public TypedBaseCommand<LoadCoverageCommand> {
 public:
  enum class Flags { None, Activate };
  static Ref<LoadCoverageCommand> Create(BaseCommand* parent, const CoverageDef& coverageDef, Flags flags);

  Importance importance = Importance::Needed;
  bool isDeclined = false;  // the download failed, and the player continues without the view

 private:
  Routine RunInternal() override;
  void ActivateIfAsked(CoverageLoader* loader) const;

  CoverageDef coverageDef;
  Flags flags = Flags::None;
  Ref<CoverageLoader> downloaded;
};
