#include "engine/files/Bundle.h"

#include <cstdlib>
#include <fstream>
#include <gmock/gmock.h>

#include "engine/files/UserFiles.h"
#include "engine/object/World.h"

using Resources::Kind;

TEST(Bundle, OpensArchivesAndRejectsDamagedFiles) {
  World world;
  const auto folder = UserFiles::Folder();
  const std::string text(1000, 't');
  std::ofstream(folder / "front.png") << "picture";
  std::ofstream(folder / "front.txt") << text;
  std::ofstream(folder / "empty.ogg");
  const std::string command =
      "cd " + folder.string() +
      " && mkdir more && cp front.txt more/last.txt && tar -cf fans.bundle front.txt front.png empty.ogg more";
  ASSERT_EQ(std::system(command.c_str()), 0);
  Resources::AddFolder(folder);
  const auto bundle = Bundle::FindPackaged("fans");
  ASSERT_TRUE(bundle);
  ASSERT_EQ(bundle->Objects().size(), 4u);
  EXPECT_EQ(bundle->Main()->content, text);
  EXPECT_EQ(bundle->Find("front", Kind::Picture)->content, "picture");
  EXPECT_EQ(bundle->Find("empty")->content, "");
  EXPECT_NE(bundle->Find("last"), nullptr);
  EXPECT_EQ(bundle->Find("front", Kind::Sound), nullptr);

  const std::string bytes = *UserFiles::Read("fans.bundle");
  for (std::size_t length = 0; length < 4096; length += 100) EXPECT_FALSE(Bundle::Open(bytes.substr(0, length)));
  for (std::size_t at = 0; at < 512; at += 7) {  // a header's checksum reveals any damage
    std::string damaged = bytes;
    damaged[at] = char(damaged[at] ^ 0x15);
    EXPECT_FALSE(Bundle::Open(damaged)) << at;
  }
  EXPECT_TRUE(Bundle::Open(std::string(1024, '\0'))->Objects().empty());
}
