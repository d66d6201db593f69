/*
 * Loads models, materials and pictures from bundles and checks the objects built from them. The
 * fixture packs small files into tar archives, which either the test server delivers or Resources
 * finds in a packaged folder. The tests add definitions to a load command, let it finish and then
 * ask it for objects, in this order, since the command has to know what to load beforehand.
 */
#include <cstdlib>
#include <fstream>

#include "data/MediaProvider.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Picture.h"
#include "engine/files/Resources.h"
#include "engine/files/UserFiles.h"
#include "engine/models/Glb.h"
#include "net/OnlineTest.h"
#include "shop/equipment/models/ClubAssetConfig.h"
#include "shop/equipment/models/LoadClubsCommand.h"

namespace {
class Assets : public OnlineTest {
 protected:
  using Files = std::vector<std::pair<std::string, std::string>>;

  // Packs the files into a bundle, whose main object is the first file.
  std::string Pack(const Files& files) {
    const auto folder = UserFiles::Folder();
    std::string command = "cd " + folder.string() + " && tar -cf packed.bundle";
    // The names go into a shell command unquoted, so they must not contain spaces or special
    // characters. Their order matters too, as it decides which file becomes the main object.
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
    // The path may contain folders of its own, such as "Clubs/Heads/plain", which must exist
    // before the file is written.
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file) << bytes;
    Resources::AddFolder(UserFiles::Folder() / "packaged");
  }
  static std::string Picture() {
    // The leading colons are needed because this method hides the class of the same name.
    const auto png = ::Picture(1, 1, colors::Black).EncodePng();
    return {reinterpret_cast<const char*>(png.data()), png.size()};
  }
  static Ref<Material> MaterialOf(const GameObject* object) { return object->Find<MeshRenderer>()->materials.front(); }
};
}  // namespace

TEST_F(Assets, AreDownloadedOnceAndLiveOnWithoutTheirLoader) {
  // The server is told paths without its own address, so that part is cut off the front of the
  // URL.
  const std::string path = MediaProvider::GetTabletMediaBundleUrl("box.bundle").substr(server.Http().size());
  server.NextReply(path, Pack({{"box.glb", Glb::Triangles({"Wood"})},
                               {"Wood.material", "<material><shader><shaderRef name='Lit'/></shader></material>"},
                               {"grain.png", Picture()}}));
  // The definition refers to the same bundle three times: without a name for its main object, and
  // by name for "box" and "grain". One call to the server must be enough for all of them.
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
  // The bundle has no "lid". One missing part must make the whole object fail instead of yielding
  // it incomplete.
  auto lost = def;
  lost.additionalAssets.push_back(AssetBundleRef("box", "lid"));
  EXPECT_FALSE(assets->Instantiate(lost, nullptr));
  EXPECT_THROW(assets->GetMaterial(WebRef("a.png")), std::invalid_argument);
  // Destroys the loader and lets the world run on before looking at the box again, whose material
  // and texture must not depend on the loader.
  assets->Destroy();
  world.Step();
  world.Step();

  const auto material = MaterialOf(box);
  EXPECT_EQ(material->Shader(), "Lit");
  EXPECT_TRUE(material->TextureOf("_BumpMap"));
  // Giving a material a bump map must also switch on its normal mapping.
  EXPECT_EQ(material->Float("_NORMALMAP"), 1);
  EXPECT_EQ(material, MaterialOf(box->Children().front()));  // both share one changed copy
}

TEST_F(Assets, HtmlInsteadOfAPictureGivesNoTexture) {
  // The reply arrives without an error, so the content itself has to be recognised as no picture.
  server.NextReply("/tablet/sign.png", "<html>no picture</html>");
  const auto assets = LoadAssetsCommand::Create(nullptr);
  assets->Add(WebRef("sign.png"));
  Finish(assets);
  EXPECT_FALSE(assets->GetTexture(WebRef("sign.png")));
}

TEST_F(Assets, ClubOverridesChangeTextureAndShaftPosition) {
  // Replaces the configuration that clubs share. The head is made of two assets, "plain" and
  // "Gold", and clubs of the wedge category move their shaft.
  ClubAssetConfig::Instance() = ParseXml<ClubAssetConfig>(
      "<clubAssetConfig><heads><head id='H'><assets>plain Gold</assets><clubOverrides><clubOverride category='Wedge'>"
      "<shaft><position x='1' y='2' z='3'/></shaft></clubOverride></clubOverrides></head></heads></clubAssetConfig>");
  Package("Clubs/Heads/plain", {{"Iron.glb", Glb::Triangles({"Steel"})}});
  // The model comes from one bundle and its texture from another, and the texture's name contains
  // the category. The club's class is "PW", so it must first be recognised as a wedge for both the
  // texture and the shaft's position to apply.
  Package("Clubs/Heads/Gold", {{"gold_wedgeDiffuse.png", Picture()}});
  Package("Clubs/Shafts/S", {{"Shaft.glb", Glb::Triangles({"Shaft", "Grip"})}});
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
  // The shaft's model contains the grip as well, and the finished club must offer it as a part of
  // its own.
  EXPECT_EQ(asset->grip->Children().front()->name, "Grip");
  EXPECT_EQ(asset->head->Children().front()->name, "Iron");
}
