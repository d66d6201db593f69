#include "engine/scene/WorldTemplate.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/WorldPass.h"
#include "engine/files/Resources.h"
#include "engine/models/LoadedModel.h"
#include "engine/scene/Materials.h"
#include "engine/scene/Shapes.h"
#include "engine/scene/TrailRenderer.h"
#include "engine/ui/templates/TemplateEffects.h"
#include "engine/ui/templates/TemplateFile.h"

namespace WorldTemplate {
namespace {
using Tree = std::shared_ptr<const TemplateNode>;

Vector3 ReadVector(Attributes& read, std::string_view name, Vector3 value) {
  if (read.Has(name) && !ReadTemplateValue(read.Text(name), value)) read.ReportUnreadable(name, read.Text(name));
  return value;
}

// The materials that the attribute names, then those inside the element.
std::vector<Ref<Material>> ReadMaterials(Attributes& read) {
  std::vector<Ref<Material>> materials;
  for (const std::string& path : read.Words("material")) {
    materials.push_back(Materials::Load(path));
    if (!materials.back()) read.ReportUnreadable("material", path);
  }
  for (const TemplateNode& child : read.node.children) {
    if (child.element == "material") {
      materials.push_back(Materials::Read(child));
    } else {
      ReportTemplateFault(child, "a <" + read.node.element + "> holds no <" + child.element + ">");
    }
  }
  return materials;
}

void AddMesh(Attributes& read, GameObject* object) {
  const auto shape = read.Has("shape") ? Shapes::Find(read.Text("shape")) : MeshData();
  if (!shape) read.ReportUnreadable("shape", read.Text("shape"));
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = New<Mesh>(shape.value_or(MeshData()));
  renderer->materials = ReadMaterials(read);
  renderer->castsShadows = read.Flag("casts");
  renderer->receivesShadows = read.Flag("receives");
  renderer->SetEnabled(read.Flag("shown", true));
}

void AddTrail(Attributes& read, GameObject* object) {
  object->AddPrepared<TrailRenderer>([&](TrailRenderer& trail) {
    trail.time = read.Number("time", trail.time);
    trail.width = read.Number("width", trail.width);
    trail.step = read.Number("step", trail.step);
    trail.startColor = read.FindColor("color").value_or(trail.startColor);
    trail.endColor = read.FindColor("endColor").value_or(trail.startColor.WithAlpha(0));
    if (const auto materials = ReadMaterials(read); !materials.empty()) trail.material = materials.front();
  });
}

void AddLight(Attributes& read, GameObject* object) {
  const auto light = object->Add<Light>();
  light->kind = read.Choice("kind", Light::Kind::Sun, {{"sun", Light::Kind::Sun}, {"lamp", Light::Kind::Lamp}});
  light->color = read.FindColor("color").value_or(light->color);
  light->strength = read.Number("strength", light->strength);
  light->range = read.Number("range", light->range);
  light->castsShadows = read.Flag("shadows");
  light->ambient = read.FindColor("ambient");
  if (read.Has("layers")) light->layers = 0;
  for (const float layer : read.Numbers("layers")) light->layers |= 1u << (int(layer) & 31);
}

// Adds the model below the object, on the object's layer. Materials of the element replace the model's own.
void AddModel(Attributes& read, GameObject* object) {
  const std::string path = read.Text("file");
  auto model = Model::Read(Resources::FindBytes(path, Resources::Kind::Model).value_or(""));
  if (!model) return read.ReportUnreadable("file", path);
  const auto materials = ReadMaterials(read);
  const bool casts = read.Flag("casts"), receives = read.Flag("receives");
  const auto made = LoadedModel(std::move(*model), {}).Instantiate(path.substr(path.rfind('/') + 1), object);
  for (MeshRenderer* renderer : made->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    renderer->gameObject->layer = object->layer;
    renderer->castsShadows = casts;
    renderer->receivesShadows = receives;
    if (!materials.empty()) renderer->materials = materials;
  }
}

void AddCamera(Attributes& read, GameObject* object) {
  using enum Camera::Clear;
  const auto camera = object->Add<Camera>();
  camera->clear = read.Choice("clear", Color, {{"color", Color}, {"sky", Sky}, {"depth", DepthOnly}, {"no", Nothing}});
  camera->background = read.FindColor("background").value_or(camera->background);
  camera->nearPlane = read.Number("near", camera->nearPlane);
  camera->farPlane = read.Number("far", camera->farPlane);
  camera->fieldOfView = read.Number("fieldOfView", camera->fieldOfView);
  camera->depth = read.Count("depth");
  camera->hasScenery = read.Flag("scenery");
  if (read.Has("layers")) camera->layers = 0;
  for (const float layer : read.Numbers("layers")) camera->layers |= 1u << (int(layer) & 31);
  for (const float layer : read.Numbers("without")) camera->layers &= ~(1u << (int(layer) & 31));
}

void AddParticles(Attributes& read, GameObject* object) {
  object->AddPrepared<ParticleSystem>([&](ParticleSystem& system) {
    TemplateEffects::ReadParticles(read, system);
    system.pull = ReadVector(read, "pull", system.pull);
    system.staysInWorld = read.Flag("stays");
    if (const auto materials = ReadMaterials(read); !materials.empty()) system.material = materials.front();
  });
}

void AddComponent(const TemplateNode& node, GameObject* object) {
  static constexpr std::pair<std::string_view, void (*)(Attributes&, GameObject*)> components[] = {
      {"mesh", AddMesh},   {"model", AddModel},   {"trail", AddTrail},
      {"light", AddLight}, {"camera", AddCamera}, {"particles", AddParticles}};
  if (node.element == "values") return;  // the object's class reads them
  if (node.element == "sound") return TemplateEffects::AddSound(node, object);
  if (node.element == "animation") return TemplateEffects::AddAnimation(node, object);
  if (node.element == "tween") return TemplateEffects::AddTween(node, object);
  for (const auto& [element, add] : components) {
    if (element != node.element) continue;
    Attributes read(node);
    add(read, object);
    return read.ReportUnknown();
  }
  ReportTemplateFault(node, "an <object> holds no <" + node.element + ">");
}

Ref<GameObject> Make(const Tree& tree, const TemplateNode& node, GameObject* parent) {
  Attributes read(node);
  const auto fields = read.Words("field");
  const auto object = GameObject::Create(read.Text("name", fields.empty() ? "object" : fields.front()), parent);
  object->templateNode = Tree(tree, &node);  // keeps the whole tree
  const bool isPattern = read.Flag("template") && &node != tree.get();
  object->SetActive(read.Flag("active", true) && !isPattern);
  object->layer = read.Count("layer", parent ? parent->layer : 0);
  object->transform.SetLocalPosition(ReadVector(read, "position", Vector3(0)));
  object->transform.SetLocalEulerAngles(ReadVector(read, "angles", Vector3(0)));
  object->transform.SetLocalScale(ReadVector(read, "scale", Vector3(1)));
  read.ReportUnknown();

  for (const TemplateNode& child : node.children) {
    if (Describes(child)) {
      Make(tree, child, object);
    } else if (child.element != "use") {
      AddComponent(child, object);
    } else if (const std::string file = Attributes(child).Text("file"); !Open(file, object)) {
      ReportTemplateFault(child, "there is no template " + file);
    }
  }
  return object;
}
}  // namespace

bool Describes(const TemplateNode& node) { return node.element == "object"; }

Ref<GameObject> Build(const Tree& tree, GameObject* parent) { return Make(tree, *tree, parent); }

Ref<GameObject> Open(const std::string& path, GameObject* parent) {
  const TemplateNode* file = TemplateFile::Find(path);
  return file ? Build(std::make_shared<const TemplateNode>(*file), parent) : nullptr;
}
}  // namespace WorldTemplate
