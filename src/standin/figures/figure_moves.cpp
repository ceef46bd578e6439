/*
 * Fills an animation clip with curves and events that it derives from the words in the clip's id.
 * AddFigureMoves is the way in: ids of walking and running go to AddSteps, the rest to AddGesture,
 * which looks the id up in tables of postures. Both make a short list of postures at shares of the
 * clip's length, and AddPostures turns that list into one curve for each moving part. Length and
 * looping must be set on the clip before, since times and the choice of keys depend on them.
 * Curves and events are only appended, so a second call on the same clip would double them.
 */
#include "standin/figures/figure_moves.h"

#include <algorithm>
#include <array>
#include <optional>
#include <span>
#include <string>

#include "standin/figures/figures.h"
#include "standin/names.h"

namespace standin {

using engine::Animated;
using engine::AnimationClip;

namespace {

// The time comes from a share of the length, so events keep their place in the movement when a
// clip gets longer: 0.5 of a clip of 2 seconds is 1 second. All events made here have the same
// name and differ only in their text.
void AddEvent(AnimationClip& clip, float share, const char* text) {
    clip.events.push_back({clip.length * share, "BrenikEvent", text});
}

// How a figure stands at one moment; angles in degrees. Limbs go forward by a negative angle.
struct Posture {
    // The tables below fill these by position, so the order of the fields is the order of their
    // columns, and twist, the last, is mostly left out and stays zero. A new field belongs at the
    // end, and also in operator+ and in AddPostures.
    float leg_left = 0.0f;
    float leg_right = 0.0f;
    float arm_left = 0.0f;  // of a cat: the hind legs
    float arm_right = 0.0f;
    float head = 0.0f;    // nods forward
    float lean = 0.0f;    // the whole figure, forward
    float height = 0.0f;  // above the ground
    float look = 0.0f;    // the head, to its right
    float roll = 0.0f;    // the whole figure, to its left
    float tail = 0.0f;    // to the left
    float spread = 0.0f;  // the arms, away from the body
    float twist = 0.0f;   // the whole figure, to its right
};
// Keys are listed by rising share, from 0 to 1, and AddPostures keeps that order in the curves.
struct PostureKey {
    float share;  // of the clip's length
    Posture posture;
};

// Drives all of it in every clip, so that no clip leaves a limb where another has put it.
void AddPostures(AnimationClip& clip, std::span<const PostureKey> keys, bool is_cat) {
    const std::string bone = kBones;
    // Makes one curve out of a single field of all the postures, with a key for each of them. The
    // sign also serves as a scale, as for the cat's roll.
    const auto add = [&](const std::string& path, Animated property, float Posture::*part, float sign = 1.0f) {
        std::vector<engine::CurveKey> curve;
        for (const PostureKey& key : keys) {
            curve.push_back({key.share * clip.length, key.posture.*part * sign});
        }
        clip.curves.push_back({path, property, std::move(curve)});
    };
    if (is_cat) {
        // Turns degrees of roll into a shift sideways: the -58 degrees of "dwnL" move the bone by
        // about -0.19. As it comes from the same field, shift and roll always change together.
        add(bone, Animated::PositionX, &Posture::roll, 0.0032f);  // on its side it lies where it stood
    }
    add(bone, Animated::PositionY, &Posture::height);
    add(bone, Animated::AngleX, &Posture::lean);
    add(bone, Animated::AngleY, &Posture::twist);
    add(bone, Animated::AngleZ, &Posture::roll);
    add(bone + "/head", Animated::AngleX, &Posture::head);
    add(bone + "/head", Animated::AngleY, &Posture::look);
    clip.curves.push_back({bone + "/head", Animated::AngleZ, {{0.0f, 0.0f}}});  // takes back what the gaze has turned
    add(bone + "/leg_L", Animated::AngleX, &Posture::leg_left);
    add(bone + "/leg_R", Animated::AngleX, &Posture::leg_right);
    if (is_cat) {
        // Cats have no arms, so the arm fields move their hind legs. Spread has no effect on a
        // cat, and tail none on a person.
        add(bone + "/back_L", Animated::AngleX, &Posture::arm_left);
        add(bone + "/back_R", Animated::AngleX, &Posture::arm_right);
        add(bone + "/tail", Animated::AngleZ, &Posture::tail);
    } else {
        add(bone + "/arm_L", Animated::AngleX, &Posture::arm_left);
        // Mirrored, so that one positive spread takes both arms outwards: 30 gives -30 on the left
        // and 30 on the right.
        add(bone + "/arm_L", Animated::AngleZ, &Posture::spread, -1.0f);
        add(bone + "/arm_R", Animated::AngleX, &Posture::arm_right);
        add(bone + "/arm_R", Animated::AngleZ, &Posture::spread);
    }
}

// One clip holds a full cycle of two steps: left leg forward, legs together, right leg forward,
// legs together, and left again. It ends as it began, so it can loop without a jump.
void AddSteps(AnimationClip& clip, bool runs, bool carries, bool is_cat) {
    const float reach = runs ? 46.0f : 34.0f;
    // The same angle as in the "pick" gesture, and without any swing, so that what she carries
    // stays where she held it when she picked it up.
    const float arm = carries ? -70.0f : 0.0f;
    // A little less than the legs: 36.8 degrees for a person who runs, 30.6 for a cat that walks.
    const float swing = carries ? 0.0f : reach * (is_cat ? 0.9f : 0.8f);
    const float lean = is_cat ? 0.0f : runs ? 9.0f : 3.0f;
    const float sinks = is_cat ? -0.012f : -0.05f;  // with both feet on the ground
    // Only a run leaves the ground, at the moments when the legs pass each other.
    const float rises = runs ? 0.04f : 0.0f;
    // The limbs of one side go opposite ways: the left leg is forward while the left arm, or a
    // cat's left hind leg, is back. "right" must remain the mirror image of this.
    const Posture left = {.leg_left = -reach,
                          .leg_right = reach,
                          .arm_left = arm + swing,
                          .arm_right = arm - swing,
                          .lean = lean,
                          .height = sinks,
                          .tail = 10.0f};
    const Posture right = {.leg_left = reach,
                           .leg_right = -reach,
                           .arm_left = arm - swing,
                           .arm_right = arm + swing,
                           .lean = lean,
                           .height = sinks,
                           .tail = -10.0f};
    const Posture between = {.arm_left = arm, .arm_right = arm, .lean = lean, .height = rises};
    const std::array<PostureKey, 5> keys = {
        {{0.0f, left}, {0.25f, between}, {0.5f, right}, {0.75f, between}, {1.0f, left}}};
    AddPostures(clip, keys, is_cat);
}

// What a word means: a posture, and another one to which the figure changes and back.
struct Gesture {
    // For the poses of people and cats this is looked for with Has, and the first hit in the table
    // wins. So a longer word must stand above a shorter one that it contains: "chairslpa" above
    // "chair", "peekfail" above "peek", "pickiya" above "iya" and "pick".
    std::string_view word;
    Posture posture;
    std::optional<Posture> other = std::nullopt;  // none: it only breathes
};
// The first word that the id has counts.
// clang-format off
const std::array kPeopleDo = {
    //                      legs        arms          head   lean height   look   roll   tail spread
    Gesture{"chairslpa",   {  -55,   -55,   -45,   -45,    16,     0,  -0.2f,     0,     0,     0,     0},
                    Posture{  -55,   -55,   -45,   -45,    26,     2,  -0.2f,     0,     0,     0,     0}},
    Gesture{"chairslpb",   {  -55,   -55,   -20,   -20,    -8,    -3,  -0.2f,    18,     7,     0,    14}},
    Gesture{"chairread",   {  -55,   -55,   -58,   -58,    15,     0,  -0.2f,   -12,     0,     0,     0},
                    Posture{  -55,   -55,   -58,   -58,    15,     0,  -0.2f,    12,     0,     0,     0}},
    Gesture{"chairmkr",    {  -55,   -55,   -58,   -58,    12,     0,  -0.2f,     8,     0,     0,     0},
                    Posture{  -55,   -55,   -58,  -105,    10,     0,  -0.2f,   -10,     0,     0,     0}},
    Gesture{"chairbata",   {  -85,   -30,   -58,   -58,    -6,     0,  -0.2f,     0,    -2,     0,     0},
                    Posture{  -30,   -85,   -58,   -58,    -6,     0,  -0.2f,     0,     2,     0,     0}},
    Gesture{"chair",       {  -55,   -55,   -58,   -58,    -6,     0,  -0.2f,     0,     0,     0,     0}},
    Gesture{"sit",         {  -85,   -85,   -25,   -25,     0,     0, -0.28f,     0,     0,     0,     0}},
    Gesture{"knee",        {  -60,    40,   -40,   -40,    10,     5, -0.22f,     0,     0,     0,     0}},
    Gesture{"startled",    {  -10,    10,  -120,  -120,   -18,    -8,  0.06f,     0,     0,     0,    30}},
    Gesture{"peekfail",    {    0,     0,   -15,   -15,    22,     4,      0,     0,     0,     0,     0}},
    Gesture{"peek",        {    0,     0,   -60,   -60,    20,    16,      0,     0,     0,     0,     0}},
    Gesture{"banzai",      {    0,     0,  -170,  -170,   -10,     0,  0.05f,     0,     0,     0,    20}},
    Gesture{"happy",       {    0,     0,  -160,  -160,    -8,     0,  0.05f,     0,     0,     0,    20}},
    Gesture{"joy",         {    0,     0,  -160,  -160,    -8,     0,  0.05f,     0,     0,     0,    20}},
    Gesture{"getcom",      {    0,     0,     0,  -165,   -12,     0,      0,     0,     0,     0,     0}},
    Gesture{"getrare",     {    0,     0,  -165,  -165,   -12,     0,      0,     0,     0,     0,    12}},
    Gesture{"bye",         {    0,     0,     0,  -160,     0,     0,      0,     0,     0,     0,    12},
                    Posture{    0,     0,     0,  -160,     0,     0,      0,     0,     0,     0,    40}},
    Gesture{"lwv",         {    0,     0,     0,  -160,     0,     0,      0,     0,     0,     0,    12},
                    Posture{    0,     0,     0,  -160,     0,     0,      0,     0,     0,     0,    40}},
    Gesture{"kyoro",       {    0,     0,     0,     0,     4,     0,      0,   -50,     0,     0,     0},
                    Posture{    0,     0,     0,     0,     4,     0,      0,    50,     0,     0,     0}},
    Gesture{"mmw",         {    0,     0,     0,  -140,     0,     0,      0,   -35,     0,     0,     0},
                    Posture{    0,     0,     0,  -140,     0,     0,      0,    35,     0,     0,     0}},
    Gesture{"srh",         {    0,     0,  -172,  -172,   -16,    -4,  0.03f,     0,     0,     0,     8},
                    Posture{    0,     0,  -178,  -178,   -20,    -7,  0.05f,     0,     0,     0,     0}},
    Gesture{"sng",         {    0,     0,   -35,   -35,   -10,     0,      0,     0,    -5,     0,    30},
                    Posture{    0,     0,   -35,   -35,   -14,     0,      0,     0,     5,     0,    30}},
    Gesture{"hsn",         {  -14,     6,    30,  -165,   -10,     0,      0,     0,     5,     0,    22}},
    // "No": all of her turns, with her arms out, so that it is understood from behind too.
    Gesture{"pickiya",     {    0,     0,   -70,   -70,     4,     0,      0,   -30,     4,     0,     0,   -26},
                    Posture{    0,     0,   -70,   -70,     4,     0,      0,    30,    -4,     0,     0,    26}},
    Gesture{"iya",         {    0,     0,     0,     0,     4,     0,      0,   -30,     4,     0,   100,   -28},
                    Posture{    0,     0,     0,     0,     4,     0,      0,    30,    -4,     0,   100,    28}},
    Gesture{"rch",         {    0,     0,     0,   -95,     4,    10,      0,     0,     0,     0,     0}},
    Gesture{"high",        {    0,     0,  -130,  -130,   -10,     0,      0,     0,     0,     0,     0}},
    Gesture{"pick",        {    0,     0,   -70,   -70,     0,     0,      0,     0,     0,     0,     0}},
    Gesture{"put",         {    0,     0,   -70,   -70,     0,     0,      0,     0,     0,     0,     0}},
    Gesture{"cry",         {    0,     0,  -140,  -140,    20,     0,      0,     0,     0,     0,     0}},
    Gesture{"sad",         {    0,     0,   -10,   -10,    25,     8,      0,     0,     0,     0,     0}},
    Gesture{"act",         {    0,     0,   -50,   -50,     6,     4,      0,     0,     0,     0,     0}},
};
// Order counts here too: with "egy" above "egygrm", a cat would sit but never move its paw. The
// pose found here is also the base for what the next table adds.
const std::array kCatsDo = {
    //                      legs        hind legs     head   lean height   look   roll   tail spread
    Gesture{"egygrm",      {    0,   -95,   -70,   -70,    30,   -25, -0.03f,     0,     0,     0,     0},
                    Posture{    0,  -120,   -70,   -70,    14,   -25, -0.03f,     0,     0,     0,     0}},
    Gesture{"slp",         {  -75,   -75,    75,    75,    38,     0, -0.12f,     0,     0,    60,     0}},
    Gesture{"sleep",       {  -75,   -75,    75,    75,    38,     0, -0.12f,     0,     0,    60,     0}},
    Gesture{"egy",         {    0,     0,   -70,   -70,    18,   -25, -0.03f,     0,     0,   -14,     0},
                    Posture{    0,     0,   -70,   -70,    14,   -25, -0.03f,     0,     0,    14,     0}},
    Gesture{"dwnL",        {  -10,   -24,    10,    24,     8,     0, -0.05f,     0,   -58,   -10,     0}},
    Gesture{"dwnR",        {  -24,   -10,    24,    10,     8,     0, -0.05f,     0,    58,    10,     0}},
    Gesture{"sph",         {  -80,   -80,    80,    80,     6,     0, -0.12f,     0,     0,    30,     0}},
    Gesture{"kbk",         {  -75,   -75,    60,    60,    20,     0, -0.12f,     0,     0,   -60,     0}},
    Gesture{"nobi",        {  -58,   -58,   -16,   -16,   -24,    16, -0.05f,     0,     0,     0,     0},
                    Posture{  -64,   -64,   -20,   -20,   -30,    20, -0.06f,     0,     0,     0,     0}},
    Gesture{"catch",       {  -25,   -25,    30,    30,     6,     6, -0.06f,     0,     0,    30,     0},
                    Posture{  -70,   -50,    34,    34,    -8,   -22,  0.06f,     0,     0,   -30,     0}},
    Gesture{"aim",         {  -25,   -25,    30,    30,     2,     4, -0.07f,     0,     5,    35,     0},
                    Posture{  -25,   -25,    30,    30,     2,     4, -0.07f,     0,    -5,   -35,     0}},
    Gesture{"sgm",         {  -70,   -70,   -10,   -10,    10,   -55, -0.05f,     0,     0,     0,     0}},
    Gesture{"eat",         {  -12,   -12,     0,     0,    46,     8,      0,     0,     0,     0,     0},
                    Posture{  -12,   -12,     0,     0,    34,     8,      0,     0,     0,     0,     0}},
    Gesture{"jmp",         {  -50,   -50,    50,    50,   -10,    -8,  0.15f,     0,     0,     0,     0}},
    Gesture{"act",         {    0,     0,     0,     0,   -15,     0,  0.02f,     0,     0,     0,     0}},
    Gesture{"idl",         {    0,     0,     0,     0,     0,     0,      0,     0,     0,    -8,     0},
                    Posture{    0,     0,     0,     0,     3,     0,      0,     0,     0,     8,     0}},
};
// What a cat does without leaving its pose, by the end of the id: these are added to the pose.
const std::array kCatsAlsoDo = {
    //                      legs        hind legs     head   lean height   look   roll   tail spread
    Gesture{"name",        {  -90,     0,     0,     0,    16,     0,      0,   -14,     0,     0,     0},
                    Posture{ -105,     0,     0,     0,     4,     0,      0,   -14,     0,     0,     0}},
    Gesture{"Rgrm",        {    0,   -70,     0,     0,    24,     0,      0,     0,     0,     0,     0},
                    Posture{    0,   -90,     0,     0,     8,     0,      0,     0,     0,     0,     0}},
    Gesture{"lkad",        {    0,     0,     0,     0,    -6,     0,      0,   -50,     0,     0,     0},
                    Posture{    0,     0,     0,     0,    -6,     0,      0,    50,     0,     0,     0}},
    Gesture{"kyoro",       {    0,     0,     0,     0,   -12,     0,      0,   -50,     0,     0,     0},
                    Posture{    0,     0,     0,     0,   -12,     0,      0,    50,     0,     0,     0}},
    Gesture{"laway",       {    0,     0,     0,     0,   -18,     0,      0,    60,     0,     0,     0}},
    Gesture{"bark",        {    0,     0,     0,     0,   -30,     0,  0.02f,     0,     0,     0,     0},
                    Posture{    0,     0,     0,     0,    -4,     0,      0,     0,     0,     0,     0}},
    Gesture{"shake",       {    0,     0,     0,     0,     0,     0,      0,     0,    12,   -30,     0},
                    Posture{    0,     0,     0,     0,     0,     0,      0,     0,   -12,    30,     0}},
    Gesture{"uto",         {    0,     0,     0,     0,    26,     0,      0,     0,     0,     0,     0},
                    Posture{    0,     0,     0,     0,    -6,     0,      0,     0,     0,     0,     0}},
    Gesture{"sniff",       {    0,     0,     0,     0,   -34,     0,      0,   -12,     0,     0,     0},
                    Posture{    0,     0,     0,     0,   -26,     0,      0,    12,     0,     0,     0}},
    Gesture{"tail",        {    0,     0,     0,     0,     0,     0,      0,     0,     0,    50,     0},
                    Posture{    0,     0,     0,     0,     0,     0,      0,     0,     0,   -30,     0}},
    Gesture{"tatch",       {  -60,     0,     0,     0,   -20,    -8,  0.02f,     0,     0,     0,     0},
                    Posture{    0,   -60,     0,     0,   -20,    -8,  0.02f,     0,     0,     0,     0}},
    Gesture{"Rcatch",      {  -90,     0,     0,     0,   -14,     0,      0,     0,     0,     0,     0},
                    Posture{    0,   -90,     0,     0,   -14,     0,      0,     0,     0,     0,     0}},
    Gesture{"Rnobi",       {  -65,   -55,    55,    55,   -26,     0,      0,     0,     0,     0,     0}},
    Gesture{"sphnobi",     {  -12,   -12,   -70,   -70,   -26,    18,  0.06f,     0,     0,   -30,     0}},
    Gesture{"jita",        {  -50,    30,    40,   -40,     0,     0,      0,     0,   -18,    30,     0},
                    Posture{   30,   -50,   -40,    40,     0,     0,      0,     0,    12,   -30,     0}},
    Gesture{"scrbod",      {    0,     0,     0,  -150,    10,     0,      0,    45,     8,     0,     0},
                    Posture{    0,     0,     0,  -110,    10,     0,      0,    35,     8,     0,     0}},
    Gesture{"scrrug",      {   40,     0,     0,     0,    16,     0,  0.02f,     0,     0,     0,     0},
                    Posture{    0,    40,     0,     0,    16,     0,  0.02f,     0,     0,     0,     0}},
    Gesture{"onedari",     {  -50,   -30,    45,    45,    30,   -45,  0.04f,     0,     0,     0,     0},
                    Posture{  -25,   -55,    45,    45,    30,   -45,  0.04f,     0,     0,     0,     0}},
    Gesture{"fumi",        {  -50,     0,     0,     0,    12,     0,      0,     0,     4,     0,     0},
                    Posture{    0,   -50,     0,     0,    12,     0,      0,     0,    -4,     0,     0}},
};
// clang-format on

Posture operator+(Posture sum, const Posture& more) {
    // Goes through the fields one by one, so a field missing from this list would silently keep
    // the value of the left side. The left side is a copy, so the pose that is added to stays
    // unchanged.
    for (const auto part : {&Posture::leg_left, &Posture::leg_right, &Posture::arm_left, &Posture::arm_right,
                            &Posture::head, &Posture::lean, &Posture::height, &Posture::look, &Posture::roll,
                            &Posture::tail, &Posture::spread, &Posture::twist}) {
        sum.*part += more.*part;
    }
    return sum;
}

// Out of the pose and back into it. False when the id names no such thing.
bool AddDoingInPose(AnimationClip& clip, std::string_view id, const Posture& pose) {
    // Only the end of the id counts here, unlike for the pose, so one id can name both: "dwnRgrm"
    // has the pose "dwnR" and the doing "Rgrm".
    const auto doing = std::ranges::find_if(kCatsAlsoDo, [id](const Gesture& each) { return id.ends_with(each.word); });
    if (doing == kCatsAlsoDo.end()) {
        // The clip is still untouched here, so the caller can go on with the plain gesture.
        return false;
    }
    // For "dwnRgrm" the right foreleg goes to -10 - 70 = -80 here and to -10 - 90 = -100 in the
    // other posture, while the roll of 58 stays the same in both.
    const Posture there = pose + doing->posture;
    // A doing with only one posture uses it twice, so the figure holds it from 0.2 to 0.8 of the
    // clip.
    const Posture other = pose + doing->other.value_or(doing->posture);
    const std::array<PostureKey, 6> keys = {
        {{0.0f, pose}, {0.2f, there}, {0.4f, other}, {0.6f, there}, {0.8f, other}, {1.0f, pose}}};
    AddPostures(clip, keys, true);
    return true;
}

// Looks up what the id means, then chooses by looping and by the end of the id when that posture
// is reached and left. An id that has none of the words keeps the posture of all zeros, so the
// figure stands and breathes.
void AddGesture(AnimationClip& clip, std::string_view id, bool is_cat) {
    Posture there;
    std::optional<Posture> other;
    for (const Gesture& gesture : is_cat ? std::span<const Gesture>(kCatsDo) : std::span<const Gesture>(kPeopleDo)) {
        if (Has(id, gesture.word)) {
            there = gesture.posture;
            other = gesture.other;
            break;
        }
    }
    // Goes before the choice of keys below, so for these clips neither looping nor an ending such
    // as "in" matters: they leave the pose and come back to it in any case.
    if (is_cat && AddDoingInPose(clip, id, there)) {
        return;
    }
    if (!other) {
        other = there;
        // The breath: the head nods 4 degrees further and the body rises a little. "startled" goes
        // from -18 to -14 with its head and from 0.06 to 0.072 in height.
        other->head += 4.0f;
        other->height += 0.012f;
    }
    const Posture rest;
    const Posture at_the_floor = {-62.0f, 42.0f, -48.0f, -48.0f, 20.0f, 0.0f, -0.2f};  // upright, as what she puts down
    // Looks at the end of the id, so "pickhigh" does not go down to the floor, and neither does a
    // "pick" that is followed by another word.
    const bool bends = !is_cat && (id.ends_with("pick") || id.ends_with("put"));
    // Without bending, the middle is the final posture itself: it is reached at half of the clip
    // and held, or held until half and then left.
    const Posture& middle = bends ? at_the_floor : there;
    // For a clip that plays once: out of rest, twice between the two postures, and back to rest.
    std::vector<PostureKey> keys = {{0.0f, rest},  {0.2f, there},  {0.4f, *other},
                                    {0.6f, there}, {0.8f, *other}, {1.0f, rest}};
    // A loop never passes through rest, as she would straighten up in each round. Ids with "chair"
    // are treated the same even when they play once, because rest would have her stand in the
    // middle of her seat. This test comes first, so it wins over the endings below.
    if (clip.is_looping || Has(id, "chair")) {
        keys = {{0.0f, there}, {0.5f, *other}, {1.0f, there}};
    } else if (id.ends_with("lwvin")) {
        // Must be tested before "in", which this id also ends with: that branch uses only the
        // first posture and would lose the waving.
        keys.back().posture = there;  // she waves while she raises her arm: often that is all
    } else if (id.ends_with("in") || id.ends_with("pick") || id.ends_with("high")) {
        // Ends in the very posture with which a loop of the same gesture begins, so the two join
        // without a jump.
        keys = {{0.0f, rest}, {0.5f, middle}, {1.0f, there}};
    } else if (id.ends_with("end") || id.ends_with("endfast") || id.ends_with("put") || id.ends_with("out")) {
        // The way back, from the held posture to rest. When she puts something on the floor she
        // passes the same crouch as when she picks it up.
        keys = {{0.0f, there}, {0.5f, middle}, {1.0f, rest}};
    }
    AddPostures(clip, keys, is_cat);
}

}  // namespace

// The tests go from the special to the general: steps first, then gestures, then the face and the
// events for things in her hands. An id with both "pick" and "walk" must therefore become steps
// with raised arms and not the gesture of picking up.
void AddFigureMoves(AnimationClip& clip, std::string_view id, bool is_cat) {
    // She already holds something while she moves or waits. When she waits, the "pick" gesture
    // still gives the raised arms, but there is nothing left to pick up.
    const bool carries = Has(id, "pick") && (Has(id, "walk") || Has(id, "run") || Has(id, "idl"));
    if (is_cat) {  // on her back it casts none
        // Written for each cat clip and not only for "sgm", so that the next clip switches the
        // shadow on again.
        clip.curves.push_back({kShadow, Animated::Active, {{0.0f, Has(id, "sgm") ? 0.0f : 1.0f}}});
    }
    if (Has(id, "walk") || Has(id, "run") || id.ends_with("mov")) {
        AddSteps(clip, Has(id, "run"), carries, is_cat);
        if (!is_cat) {
            // Just after the keys at 0 and 0.5 in AddSteps, where the left and then the right leg
            // is furthest forward. If those keys move, these must move too.
            AddEvent(clip, 0.02f, "FootSE_L");
            AddEvent(clip, 0.52f, "FootSE_R");
        }
        return;
    }
    AddGesture(clip, id, is_cat);
    if (is_cat || Has(id, "chair")) {
        AddFace(clip, id);  // cats, and the girl at home, have no faces of their own
    }
    if (carries) {
        // Otherwise an id with "idl" that ends in "pick" would announce a second time that
        // something is picked up.
        return;
    }
    if (id.ends_with("pick") || id.ends_with("uldhigh")) {
        // The same half of the clip at which AddGesture has her down at the floor, so the thing
        // changes hands when her arms are there. Both places must change together, and the same
        // goes for putting down.
        AddEvent(clip, 0.5f, "PickUpPoint");
    } else if (id.ends_with("put") || id.ends_with("puthigh")) {
        AddEvent(clip, 0.5f, "PutPoint");
    } else if (id.ends_with("getcomin") || id.ends_with("getrarein")) {
        // Comes before the event for the item, which waits for the middle of the clip, when the
        // raised arm of "getcom" or the two of "getrare" have arrived.
        AddEvent(clip, 0.2f, "GetAftRot");
        AddEvent(clip, 0.5f, "ItemGetPoint");
    }
}

// Shapes the eyes by their height alone: 1 is the normal size, less narrows them and more widens
// them. The first word in the table that the id has decides, so an id with both "slp" and "smi"
// gets closed eyes.
void AddFace(AnimationClip& clip, std::string_view id) {
    struct Face {
        std::string_view word;
        float open;
    };
    static constexpr std::array kFaces = {Face{"slp", 0.12f},  Face{"sleep", 0.12f},  Face{"clo", 0.12f},
                                          Face{"smi", 0.45f},  Face{"happy", 0.45f},  Face{"banzai", 0.45f},
                                          Face{"sng", 0.45f},  Face{"fus", 0.7f},     Face{"sad", 0.7f},
                                          Face{"rare", 1.25f}, Face{"startled", 1.4f}};
    const auto face = std::ranges::find_if(kFaces, [id](const Face& f) { return Has(id, f.word); });
    const float open = face != kFaces.end() ? face->open : 1.0f;
    // With a single key the eyes keep this height for the whole clip. It is written even for the
    // normal size, so that narrowed eyes do not remain from the clip before.
    std::vector<engine::CurveKey> keys = {{0.0f, open}};
    // Eyes that are closed or narrowed by a smile, at 0.45 or less, do not blink, and short clips
    // have no blink either. The limit on the length also keeps the blink well behind the key at
    // zero, so the keys stay in order.
    if (open > 0.5f && clip.length > 1.5f) {
        // In a clip of 2 seconds the eyes begin to close at 1.7, are almost shut at 1.77 and open
        // again at 1.86. That is before the end, so a loop starts again with the same eyes.
        const float blink = clip.length - 0.3f;
        keys.insert(keys.end(), {{blink, open}, {blink + 0.07f, 0.1f}, {blink + 0.16f, open}});
    }
    clip.curves.push_back({std::string(kBones) + "/head/eyes", Animated::ScaleY, std::move(keys)});
}

}  // namespace standin
