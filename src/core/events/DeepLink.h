#pragma once
#include <memory>

// Where to go: features never open each other but hand a target to the main menu, which knows what to run for each
// kind of it. Every feature has its targets in its own folder.
struct DeepLink {
  virtual ~DeepLink() = default;

  bool allowFTE = true;  // whether the target may start its tutorial when it opens
};

using DeepLinkPtr = std::shared_ptr<DeepLink>;
