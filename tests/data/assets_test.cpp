#include <cstdlib>
#include <fstream>

#include "data/MediaProvider.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Model.h"
#include "engine/files/UserFiles.h"
#include "net/OnlineTest.h"
#include "shop/equipment/ClubAssetConfig.h"
#include "shop/equipment/LoadClubsCommand.h"

namespace {
const std::string triangle = "v 0 0 0\nv 0 1 0\nv 1 0 2\n", face = "f 1 2 3\n";

class Assets : public OnlineTest {
 protected:
  using Files = std::vector<std::pair<std::string, std::string>>;

  // A bundle of these files, the first one its main object.
  std::string Pack(const Files& files) {
    const auto folder = UserFiles::Folder();
    std::string command = "cd " + folder.string() + " && tar -cf packed.bundle";
    for (const auto& [name, content] : files) {
      std::ofstream(folder / name) << content;
      command += " " + name;
    }
    EXPECT_EQ(std::system(command.c_str()), 0);
    return *UserFiles::Read("packed.bundle");
  }
  void Package(const std::string& path, const Files& files) {
    const std::string bytes = Pack(files);
    const auto file = UserFiles::Folder() / "packaged" / (path + ".bundle");
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file) << bytes;
    Resources::AddFolder(UserFiles::Folder() / "packaged");
  }
  static std::string Picture() {
    const auto png = ::Picture(1, 1, colors::Black).EncodePng();
    return {reinterpret_cast<const char*>(png.data()), png.size()};
  }
  static Ref<Material> MaterialOf(const GameObject* object) { return object->Find<MeshRenderer>()->materials.front(); }
};
}  // namespace

TEST(Model, HasAPartForEachMaterialAndAnObjectForEachName) {
  const auto models =
      Model::Read("# a club\n" + triangle + "vt 0 1\no Grip\nusemtl Grip\nf 1/1 2/1 3/1\no Shaft\nusemtl A\n" +
                  "f -3 -2 -1\nusemtl B\nf 1 2 3 1\n");
  ASSERT_EQ(models.size(), 2U);
  EXPECT_EQ(models[0].name, "Grip");
  EXPECT_EQ(models[0].mesh.positions[2], Vector3(1, 0, -2));
  EXPECT_EQ(models[1].materials, (std::vector<std::string>{"A", "B"}));
  EXPECT_EQ(models[1].mesh.parts[1].indices, (std::vector<std::uint32_t>{0, 2, 1, 0, 0, 2}));
  const auto skinned =
      Model::Read("bone hips root 0 3 0\nbone head hips 0 5 1\n" + triangle + "hold 2 0.75 1 0.25\n" + face);
  ASSERT_EQ(skinned.size(), 1U);
  EXPECT_EQ(skinned[0].skin.bones[1].position, Vector3(0, 5, -1));
  EXPECT_EQ(skinned[0].skin.holds[2].bones[0], 1);
  EXPECT_EQ(skinned[0].skin.holds[2].shares[1], 0.25f);
  for (const char* damage : {"f 1 2 4\n", "f 1 2\n", "f 0 1 2\n", "f 1/2 2 3\n", "v 1 x 2\n", "f -4 1 2\n", "bone\n",
                             "bone a b 1 2\n", "hold 1 1\n"}) {
    EXPECT_TRUE(Model::Read(triangle + face + damage).empty()) << damage;
  }
}

TEST_F(Assets, AreDownloadedOnceAndLiveOnWithoutTheirLoader) {
  const std::string path = MediaProvider::GetTabletMediaBundleUrl("box.bundle").substr(server.Http().size());
  server.NextReply(path, Pack({{"box.obj", triangle + "usemtl Wood\n" + face},
                               {"Wood.material", "<material><shader><shaderRef name='Lit'/></shader></material>"},
                               {"grain.png", Picture()}}));
  const auto def = ParseXml<MobileAssetDef>(
      "<def><asset><assetBundleRef path='box'/></asset><additionalAssets><asset><assetBundleRef path='box' name='box'/>"
      "</asset></additionalAssets><materials><material name='wood' ignoreCase='true'><texturePropertyList>"
      "<textureProperty name='_BumpMap'><asset><assetBundleRef path='box' name='grain'/></asset></textureProperty>"
      "</texturePropertyList></material></materials></def>");
  const auto assets = LoadAssetsCommand::Create(nullptr);
  assets->Add(def);
  Finish(assets);
  EXPECT_EQ(CallsOf(path), 1);

  const auto box = assets->Instantiate(def, nullptr);
  ASSERT_TRUE(box);
  auto lost = def;
  lost.additionalAssets.push_back(AssetBundleRef("box", "lid"));
  EXPECT_FALSE(assets->Instantiate(lost, nullptr));
  EXPECT_THROW(assets->GetMaterial(WebRef("a.png")), std::invalid_argument);
  assets->Destroy();
  world.Step();
  world.Step();

  const auto material = MaterialOf(box);
  EXPECT_EQ(material->Shader(), "Lit");
  EXPECT_TRUE(material->TextureOf("_BumpMap"));
  EXPECT_EQ(material->Float("_NORMALMAP"), 1);
  EXPECT_EQ(material, MaterialOf(box->Children().front()));  // rewritten once for both
}

TEST_F(Assets, AreAbsentWhenTheServerSendsSomethingElse) {
  server.NextReply("/tablet/sign.png", "<html>no picture</html>");
  const auto assets = LoadAssetsCommand::Create(nullptr);
  assets->Add(WebRef("sign.png"));
  Finish(assets);
  EXPECT_FALSE(assets->GetTexture(WebRef("sign.png")));
}

TEST_F(Assets, AClubsMoreSpecificBundlesChangeItsLook) {
  ClubAssetConfig::Instance() = ParseXml<ClubAssetConfig>(
      "<clubAssetConfig><heads><head id='H'><assets>plain Gold</assets><clubOverrides><clubOverride category='Wedge'>"
      "<shaft><position x='1' y='2' z='3'/></shaft></clubOverride></clubOverrides></head></heads></clubAssetConfig>");
  Package("Clubs/Heads/plain", {{"Iron.obj", triangle + "usemtl Steel\n" + face}});
  Package("Clubs/Heads/Gold", {{"gold_wedgeDiffuse.png", Picture()}});
  Package("Clubs/Shafts/S",
          {{"Shaft.obj", triangle + "o Shaft\nusemtl Shaft\n" + face + "o Grip\nusemtl Grip\n" + face}});
  const auto club = std::make_shared<ClubDef>();
  club->id = "wedge";
  club->clubClass = "PW";
  club->headClassId = "H";
  club->maleShaftClassId = "S";

  const auto clubs = LoadClubsCommand::Create(nullptr);
  clubs->Add(*club);
  Finish(clubs);
  const auto head = clubs->GetHeadAsset(*club);
  ASSERT_TRUE(head);
  EXPECT_TRUE(MaterialOf(head)->TextureOf("_MainTex"));
  EXPECT_EQ(clubs->GetShaftAsset(*club)->transform.LocalPosition(), Vector3(1, 2, 3));
  const auto asset = clubs->GetClubAsset(club);
  ASSERT_TRUE(asset);
  EXPECT_EQ(asset->grip->Children().front()->name, "Grip");
  EXPECT_EQ(asset->head->Children().front()->name, "Iron");
}
