// Every test has a data folder of its own: none sees the settings of another, or the player's.
#include <cstdlib>
#include <gtest/gtest.h>

#include "engine/files/UserFiles.h"

namespace {
class UserFolder final : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    std::string folder = (std::filesystem::temp_directory_path() / "zuzu-test-XXXXXX").string();
    if (!mkdtemp(folder.data())) std::abort();
    UserFiles::SetFolder(folder);
  }
  void OnTestEnd(const testing::TestInfo&) override { std::filesystem::remove_all(UserFiles::Folder()); }
};
const bool added = [] {
  testing::UnitTest::GetInstance()->listeners().Append(new UserFolder);
  return true;
}();
}  // namespace
