#include "player/screens/achievements/AchievementFace.h"

#include "moc_AchievementFace.cpp"
