#pragma once

// Ids of tournaments in the local server's sample data.
inline constexpr const char *kHarbourOpen = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6101",
                            *kPinHunters = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6103",
                            *kThreeDays = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6106",
                            *kBeatTheClock = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6107",
                            *kMembersMedal = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6111",
                            *kTidewater = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6112",
                            *kHundred = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6116",
                            *kTwoFlights = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6117",
                            *kSunset = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6204";
