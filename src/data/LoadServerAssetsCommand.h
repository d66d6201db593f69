#pragma once
#include <functional>
#include <string>

#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/XmlFields.h"

// Downloads files from the media server and tries again until each is there.
class LoadServerAssetsCommand final : public TypedBaseCommand<LoadServerAssetsCommand> {
 public:
  template <class T>
  void AddParsedXml(const std::string& /*url*/, std::function<void(T)> /*callback*/,
                    const std::string& /*fallbackUrl*/ = {}) {}

 private:
  Routine RunInternal() override {
    NotBuilt("downloads from the media server");
    co_return;
  }
};
