#include "game/screens/news/popup_window_news.h"

#include <algorithm>
#include <string>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "game/menu/menu_button_manager.h"
#include "game/screens/news/news_catalog.h"
#include "game/system/objects/create_object.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

using engine::Bind;
using engine::SceneObject;
using engine::ui::Text;
using kvatRsrc::RsrcTemplate::eID::prf1000pupbtpchead;
using News::NewsCatalog::ContentDatabase;
namespace LocalizationManager = Localization::LocalizationManager;

namespace {

using StringCode = PopupWindow::StringCode;

// A text that is written out, or else the one that the code stands for.
void Fill(Text* label, std::string_view text, StringCode code) {
    if (label == nullptr) {
        return;
    }
    if (text.empty()) {
        LocalizationManager::SetLocalizeText(label, code);
    } else {
        LocalizationManager::RemoveLocalizeText(label);
        label->text = text;
    }
}

void FillDate(Text* label, const engine::clock::DateTime& date) {
    if (label != nullptr) {
        label->text = date.ToText("yyyy/MM/dd");
    }
}

}  // namespace

void PopupWindowNews::Initialize(SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    SetAnswer({"prf_10_00_pup_b_btn_cls", eRESULT::OK, &PlaySE_Cancel, std::nullopt});
    SetText("prf_10_00_pup_b_title", StringCode::NewsTitle);

    _objCtrlList = FindPart("prf_10_00_pup_b_tpc_header");
    _objCtrlDetail = FindPart("prf_10_00_pup_b_tpc_in");
    if (SceneObject* content = _objCtrlList->FindBelow("Content")) {
        for (int i = static_cast<int>(ContentDatabase().size()) - 1; i >= 0; --i) {  // the last one is on top
            AddRow(i, content);
        }
    }
    if (const SceneObject* ok = _objCtrlDetail->FindBelow("prf_10_00_pup_btn_ora")) {
        ok->Get<engine::ui::Button>()->clicked.Add(Bind(this, &PopupWindowNews::OnClickDetailOK));
    }
    ShowPage(CtrlStatus::ContentList);
}

void PopupWindowNews::AddRow(int index, SceneObject* content) {
    SceneObject* row =
        HierarchyObject::CopyTemplate(kvatMiddle::ResourceManager::GetLoadedResource(prf1000pupbtpchead), content);
    if (row == nullptr) {
        return;
    }
    const News::NewsContentData& news = ContentDatabase()[index];
    Fill(row->GetBelow<Text>("txt_title"), news._Category, news._CategoryLocaleID);
    FillDate(row->GetBelow<Text>("txt_day"), news._Date);
    Fill(row->GetBelow<Text>("txt_contents"), news._Title, news._TitleLocaleID);
    row->Get<engine::ui::Button>()->clicked.Add(Bind(this, &PopupWindowNews::OnClickSelect, index));
    _rows.emplace_back(row);
}

void PopupWindowNews::OnClickSelect(int index) {
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000secompup);
    _selected = std::min(_selected.value_or(index), index);
}

void PopupWindowNews::OnClickDetailOK() {
    PlaySE_OK();
    _isReleaseOK = true;
}

void PopupWindowNews::Update() {
    PopupWindow::Update();
    if (_ctrlStatus == CtrlStatus::ContentDetail && _isReleaseOK) {
        ShowPage(CtrlStatus::ContentList);
    } else if (_ctrlStatus == CtrlStatus::ContentList && _selected) {
        const News::NewsContentData& news = ContentDatabase()[*_selected];
        ShowPage(CtrlStatus::ContentDetail);
        ShowDetail(news);
        Achievement::AchievementManager::SetOpenStatus(news._ID, Achievement::eOpenStatus::OPEN);
        Menu::MenuButtonManager::UpdateNewIcons();
    }
    _selected.reset();
    _isReleaseOK = false;
}

void PopupWindowNews::ShowPage(CtrlStatus status) {
    _ctrlStatus = status;
    _objCtrlList->SetActive(status == CtrlStatus::ContentList);
    _objCtrlDetail->SetActive(status == CtrlStatus::ContentDetail);
}

void PopupWindowNews::ShowDetail(const News::NewsContentData& news) {
    const SceneObject* page = _objCtrlDetail.get();
    Fill(page->GetBelow<Text>("text_title"), news._Title, news._TitleLocaleID);
    FillDate(page->GetBelow<Text>("text_day"), news._Date);
    auto* content = page->GetBelow<Text>("text_content");  // or what the view scrolls is the text itself
    Fill(content != nullptr ? content : page->GetBelow<Text>("Content"), news._Content, news._ContentLocaleID);
    if (auto* view = page->GetInTree<engine::ui::ScrollView>()) {
        view->SetPosition(1.0f);
    }
}

void PopupWindowNews::Close() {
    for (const engine::Ref<SceneObject>& row : _rows) {
        engine::DestroyLater(row.get());
    }
    _rows.clear();
}

}  // namespace Popup
