#pragma once
#include <memory>

// A navigation target. Features never open each other: they pass a link to the main menu, which runs the right flow.
// Each feature defines its links in its own folder.
struct DeepLink {
  virtual ~DeepLink() = default;

  bool allowFTE = true;  // whether the target may start its tutorial when it opens
};

using DeepLinkPtr = std::shared_ptr<DeepLink>;
