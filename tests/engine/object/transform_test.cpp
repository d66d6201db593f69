#define GLM_ENABLE_EXPERIMENTAL  // for glm::to_string
#include <glm/gtx/string_cast.hpp>
#include <gtest/gtest.h>

#include "engine/object/World.h"

namespace {
void ExpectNear(const Vector3& got, const Vector3& wanted, const char* what) {
  EXPECT_LT(glm::distance(got, wanted), 1e-3f)
      << what << ": " << glm::to_string(got) << " not " << glm::to_string(wanted);
}
}  // namespace

TEST(Transform, TurnsAboutZThenXThenY) {
  const struct {
    Vector3 degrees, forward, up;
  } cases[] = {
      {{0, 0, 0}, {0, 0, 1}, {0, 1, 0}},   {{0, 90, 0}, {1, 0, 0}, {0, 1, 0}},   {{90, 0, 0}, {0, -1, 0}, {0, 0, 1}},
      {{0, 0, 90}, {0, 0, 1}, {-1, 0, 0}}, {{90, 90, 0}, {0, -1, 0}, {1, 0, 0}}, {{0, 90, 90}, {1, 0, 0}, {0, 0, 1}},
  };
  World world;
  const auto object = GameObject::Create("object");
  for (const auto& one : cases) {
    SCOPED_TRACE(glm::to_string(one.degrees));
    object->transform.SetLocalEulerAngles(one.degrees);
    ExpectNear(object->transform.Forward(), one.forward, "forward");
    ExpectNear(object->transform.Up(), one.up, "up");
  }
  for (const Vector3 degrees : {Vector3(10, 20, 30), Vector3(350, 200, 5), Vector3(90, 40, 0), Vector3(270, 10, 0)}) {
    ExpectNear(Transform::ToEulerAngles(Transform::FromEulerAngles(degrees)), degrees, "degrees");
  }
}

TEST(Transform, ConvertsBetweenLocalAndWorldSpace) {
  World world;
  const auto parent = GameObject::Create("parent"), child = GameObject::Create("child", parent);
  Transform& at = child->transform;
  parent->transform.SetLocalPosition({10, 0, 0});
  parent->transform.SetLocalEulerAngles({0, 90, 0});
  parent->transform.SetLocalScale({2, 2, 2});
  at.SetLocalPosition({0, 0, 3});
  ExpectNear(at.Position(), {16, 0, 0}, "position");
  ExpectNear(at.TransformPoint({0, 0, 1}), {18, 0, 0}, "point");
  ExpectNear(at.InverseTransformPoint({18, 0, 0}), {0, 0, 1}, "local point");
  ExpectNear(at.TransformDirection({0, 0, 1}), {1, 0, 0}, "direction");
  at.SetPosition({1, 2, 3});
  ExpectNear(at.Position(), {1, 2, 3}, "set position");
  at.SetEulerAngles({0, 0, 0});
  ExpectNear(at.Forward(), {0, 0, 1}, "set rotation");

  const auto version = at.Version();
  EXPECT_EQ(at.Version(), version);
  parent->transform.SetLocalPosition({10, 0, 0});
  EXPECT_EQ(at.Version(), version);
  parent->transform.SetLocalPosition({11, 0, 0});
  EXPECT_NE(at.Version(), version);
}

TEST(Transform, LooksAtATarget) {
  World world;
  const auto object = GameObject::Create("object");
  object->transform.SetPosition({0, 0, 1});
  for (const Vector3 way : {Vector3(1, 0, 0), Vector3(0, 1, 0), Vector3(0, -1, 0), Vector3(0.6f, 0, -0.8f)}) {
    object->transform.LookAt(Vector3(0, 0, 1) + way * 5.0f);
    ExpectNear(object->transform.Forward(), way, "forward");
    EXPECT_NEAR(glm::length(object->transform.Rotation()), 1, 1e-4);
  }
  const Quaternion before = object->transform.Rotation();
  object->transform.LookAt(object->transform.Position());
  EXPECT_EQ(object->transform.Rotation(), before);
}

TEST(Transform, ReparentingKeepsLocalOrWorldPosition) {
  World world;
  const auto parent = GameObject::Create("parent"), child = GameObject::Create("child");
  parent->transform.SetLocalPosition({10, 0, 0});
  parent->transform.SetLocalScale({2, 2, 2});
  parent->transform.SetLocalEulerAngles({0, 90, 0});
  const auto place = [&](GameObject::Placing placing) {
    child->SetParent(nullptr);
    child->transform.SetLocalPosition({1, 2, 3});
    child->transform.SetLocalEulerAngles({0, 45, 0});
    child->transform.SetLocalScale({4, 4, 4});
    child->SetParent(parent, placing);
  };
  place(GameObject::Placing::KeepLocal);
  ExpectNear(child->transform.LocalPosition(), {1, 2, 3}, "local position");
  place(GameObject::Placing::KeepWorld);
  ExpectNear(child->transform.Position(), {1, 2, 3}, "world position");
  ExpectNear(child->transform.EulerAngles(), {0, 45, 0}, "world rotation");
  ExpectNear(child->transform.LossyScale(), {4, 4, 4}, "world scale");
  place(GameObject::Placing::Reset);
  ExpectNear(child->transform.LocalPosition(), {0, 0, 0}, "reset position");
  ExpectNear(child->transform.LocalEulerAngles(), {0, 45, 0}, "kept rotation");
  ExpectNear(child->transform.LocalScale(), {1, 1, 1}, "reset scale");
  EXPECT_THROW(parent->SetParent(child), std::logic_error);
}
