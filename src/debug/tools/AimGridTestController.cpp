/*
 * Opens an aim grid over ground whose height is a sum of two waves, to try out the grid's look and
 * speed. Started connects the grid to GetHeight, and Update then handles keys, moves the waves and
 * rebuilds the mesh only when needed.
 */
#include "debug/tools/AimGridTestController.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/input/Input.h"

float AimGridTestController::GetHeight(const Vector3& position) const {
  return *amplitude * std::sin(position.x * *frequency + *phase) +
         *amplitude * std::cos(position.z * *frequency + *phase);
}

void AimGridTestController::Started() {
  Clock::SetTargetFrameRate(-1);
  aimGrid = WorldTemplate::Open<AimGrid>("RenderObjects/AimGrid", gameObject);
  aimGrid->gameObject->SetActive(true);
  // The sine and the cosine each reach the amplitude, so with 1 the heights stay between -2 and 2.
  aimGrid->heightRange = 2 * *amplitude;
  aimGrid->heightFunc = [this](const Vector3& position) { return GetHeight(position); };
  ApplyRect();
  aimGrid->UpdateMesh();
}
void AimGridTestController::ApplyRect() { aimGrid->SetGridRect(gridExtent, gridSize, gridOffset); }

bool AimGridTestController::HandleKeys() {
  const float direction = Input::IsDown(KeyCode::LeftShift) ? -1 : 1;
  if (Input::WasPressed(KeyCode::A)) {
    const float step = 0.1F * direction;
    aimGrid->SetAlpha(std::clamp(aimGrid->Alpha() + step, 0.0F, 1.0F));
    DebugUtils::Log("alpha: " + ToText(aimGrid->Alpha()) + " step: " + ToText(step));
  }
  const bool isWider = Input::WasPressed(KeyCode::X), isLonger = Input::WasPressed(KeyCode::Y);
  if (isWider) gridExtent.max.x += direction;
  if (isLonger) gridExtent.max.y += direction;
  return isWider || isLonger || Input::WasPressed(KeyCode::R);
}

void AimGridTestController::Update() {
  const bool isResized = HandleKeys();
  if (*updateMesh) phase = *phase + float(Clock::DeltaTime()) * *phaseChange;
  // The new rectangle must be set before the mesh is rebuilt from it.
  if (isResized) ApplyRect();
  if (isResized || *updateMesh) aimGrid->UpdateMesh();
}
