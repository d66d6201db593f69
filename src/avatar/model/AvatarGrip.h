#pragma once

class AvatarSkeletonAsset;
struct AvatarSwingAnimation;

// How a rig holds its clubs: in which hand, and how far down for each kind of swing.
namespace AvatarGrip {
void AnchorClub(const AvatarSkeletonAsset& rig, bool isLeftHanded);
void FitClubs(const AvatarSkeletonAsset& rig, const AvatarSwingAnimation& swing);
void ApplyShotProperties(const AvatarSkeletonAsset& rig, const AvatarSwingAnimation& swing, bool isLeftHanded);
}  // namespace AvatarGrip
